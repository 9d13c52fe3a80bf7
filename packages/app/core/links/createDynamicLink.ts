import { EnvironmentConfig, type EnvironmentRecord } from '../config/EnvironmentConfig';
import { captureError } from '../reports/captureError';
import { publicOrigin } from './publicOrigin';

interface SharedPage {
  /** In the application: "/live/" and an id. */
  path: string;
  /** What the receiver sees before opening the link. */
  socialMeta: { title: string; description: string; imageUrl: string };
}

const stages: Partial<Record<string, string>> = { development: 'dev', staging: 'stg', production: '' };

type LinkSettings = Pick<EnvironmentRecord, 'environment' | 'dynamicLinkPrefix' | 'dynamicLinkDomain' | 'appInfo' | 'meta'>;

/** The request body for the short-link service. */
export function toLinkRequest({ path, socialMeta }: SharedPage, config: LinkSettings = EnvironmentConfig) {
  const { appInfo, dynamicLinkDomain, dynamicLinkPrefix, environment, meta } = config;
  const stage = stages[environment];
  const domainUriPrefix = stage === undefined ? undefined : `https://${stage}${dynamicLinkPrefix}${dynamicLinkDomain}`;
  return {
    suffix: { option: 'UNGUESSABLE' },
    dynamicLinkInfo: {
      domainUriPrefix,
      link: publicOrigin + path,
      androidInfo: { androidPackageName: appInfo.android.bundleId },
      iosInfo: { iosBundleId: appInfo.ios.bundleId, iosAppStoreId: appInfo.ios.storeId, iosCustomScheme: domainUriPrefix },
      socialMetaTagInfo: {
        socialTitle: socialMeta.title,
        socialDescription: socialMeta.description,
        socialImageLink: socialMeta.imageUrl || meta.ogImage,
      },
      navigationInfo: { enableForcedRedirect: true },
    },
  };
}

/** Links by page. Browsers share only shortly after a tap: if a link came too late for that, the next tap has it at once. */
const links = new Map<string, { value: string }>();

/** A short link to a page, with a preview of it; the page's own URL if there is none. */
export async function createDynamicLink(page: SharedPage): Promise<{ value: string }> {
  const key = JSON.stringify(page);
  const link = links.get(key) ?? (await requestLink(page));
  links.set(key, link);
  return link;
}

async function requestLink(page: SharedPage) {
  const { dynamicLinkApiUrl, dynamicLinkWebApiKey } = EnvironmentConfig;
  const own = { value: publicOrigin + page.path };
  if (!dynamicLinkApiUrl) return own;
  try {
    const response = await fetch(`${dynamicLinkApiUrl}/v1/shortLinks?key=${encodeURIComponent(dynamicLinkWebApiKey)}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(toLinkRequest(page)),
    });
    const { shortLink } = response.ok ? await response.json() : {};
    if (!shortLink) throw new Error(`The link service answered with ${response.status} and no link.`);
    return { value: shortLink };
  } catch (error) {
    captureError(error, 'createDynamicLink');
    return own;
  }
}

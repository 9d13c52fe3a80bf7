import { existsSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import type { AppManifest } from '../packages/app/core/config/AppManifest.ts';
import { escapeHtml } from '../packages/platform/http/html.ts';
import { darkPalette, lightPalette } from '../packages/ui/themes/palettes.ts';
import { findPublicFolder, findTenant, type readBuildInput, root } from './buildInput.ts';
import { startUpImages } from './startUpImages.ts';

type Build = Pick<ReturnType<typeof readBuildInput>, 'manifest' | 'settings'>;

const manifestPath = '/assets/manifest.json';

function webManifest({ appName, applicationKey, storagePath, texts }: AppManifest) {
  const own = (size: number, purpose: string) => ({
    src: `./apps/${storagePath}/assets/icons/manifest-icon-${size}.maskable.png`,
    sizes: `${size}x${size}`,
    type: 'image/png',
    purpose,
  });
  const shared = (size: number) => ({
    src: `/assets/manifest/icon-${size}x${size}.png`,
    sizes: `${size}x${size}`,
    type: 'image/png',
  });
  return {
    theme_color: '#374763',
    background_color: '#374763',
    display: 'standalone',
    scope: '/',
    start_url: '/',
    name: appName,
    short_name: applicationKey,
    description: texts.ja.metaDescription,
    icons: [own(192, 'any'), own(192, 'maskable'), own(512, 'any'), own(512, 'maskable'), shared(256), shared(384)],
  };
}

/** The one page that a search engine may show; it needs the deployment's own address. */
const sitemap = ({ settings }: Build) => `<?xml version="1.0" encoding="UTF-8"?>
<urlset xmlns="http://www.sitemaps.org/schemas/sitemap/0.9">
  <url><loc>https://${settings.domain}/top</loc></url>
</urlset>
`;

/**
 * Meta tags for link previews in chats and social networks, which run no script. The application removes them, since each of its
 * pages has its own.
 */
function preview({ manifest, settings }: Build): HtmlTagDescriptor[] {
  const { metaTitle, metaDescription } = manifest.texts.ja;
  const picture = `${settings.storageUrl}apps/${manifest.applicationKey ?? ''}/images/og.png`;
  const meta = (attrs: Record<string, string>) => ({ tag: 'meta', attrs: { ...attrs, 'data-preview': true } });
  return [
    meta({ name: 'description', content: metaDescription }),
    meta({ property: 'og:type', content: 'website' }),
    meta({ property: 'og:title', content: metaTitle }),
    meta({ property: 'og:description', content: metaDescription }),
    meta({ property: 'og:image', content: new URL(picture, `https://${settings.domain}`).href }),
    meta({ name: 'twitter:card', content: 'summary_large_image' }),
  ];
}

const headTags: HtmlTagDescriptor[] = [
  { tag: 'link', attrs: { rel: 'manifest', href: manifestPath } },
  { tag: 'link', attrs: { rel: 'icon', type: 'image/png', sizes: '196x196', href: '/assets/icons/favicon-196.png' } },
  { tag: 'link', attrs: { rel: 'apple-touch-icon', href: '/assets/icons/apple-icon-180.png' } },
  { tag: 'meta', attrs: { name: 'apple-mobile-web-app-capable', content: 'yes' } },
  ...startUpImages.map((image) => ({ tag: 'link', attrs: { rel: 'apple-touch-startup-image', ...image } })),
];

/**
 * Lets browsers connect to the hosts of the files and the API while the scripts load. `crossorigin` is for `fetch`: its
 * connections to other hosts are without cookies, and images can't use them.
 */
const preconnect = ({ settings }: Build) =>
  [{ href: settings.storageUrl }, { href: settings.coreApiUrl, crossorigin: true }]
    .filter(({ href }) => !href.startsWith('/'))
    .map((attrs) => ({ tag: 'link', attrs: { rel: 'preconnect', ...attrs } }));

/** Warnings about icons and start-up images that the page's head or the web manifest names, but the tenant's folder lacks. */
export function findImageWarnings(manifest = findTenant()) {
  const folder = findPublicFolder(manifest);
  const addresses = [...headTags.map(({ attrs }) => String(attrs?.href)), ...webManifest(manifest).icons.map(({ src }) => src)];
  const pictures = addresses
    .filter((address) => /\.(png|jpg)$/.test(address))
    .map((address) => join(folder, new URL(address, `http://localhost${manifestPath}`).pathname));
  return [...new Set(pictures)].filter((file) => !existsSync(file)).map((file) => `${relative(root, file)} is missing`);
}

/** A Vite plugin that adds the tenant's tags to the head of the entry page, and creates the web manifest and the sitemap. */
export function tenantPage(build: Build): Plugin {
  const { manifest } = build;
  // A slow phone shows the bare page for a while: without its colour a dark application would begin with a white flash.
  const { background, text } = manifest.theme.dark ? darkPalette : lightPalette;
  const bare: HtmlTagDescriptor[] = [
    { tag: 'title', children: escapeHtml(manifest.appName) },
    {
      tag: 'style',
      children: `body { background: ${background.default}; color: ${text.primary}; --app-name: ${JSON.stringify(manifest.appName)} }`,
    },
  ];
  return {
    name: 'tenant-page',
    transformIndexHtml: {
      order: 'pre',
      handler: () =>
        [...preconnect(build), ...bare, ...preview(build), ...headTags].map((tag) => ({ ...tag, injectTo: 'head' as const })),
    },
    configureServer(server) {
      server.middlewares.use(manifestPath, (_request, response) => {
        response.setHeader('Content-Type', 'application/manifest+json');
        response.end(JSON.stringify(webManifest(manifest)));
      });
    },
    generateBundle() {
      this.emitFile({ type: 'asset', fileName: manifestPath.slice(1), source: JSON.stringify(webManifest(manifest), null, 2) });
      this.emitFile({ type: 'asset', fileName: 'sitemap.xml', source: sitemap(build) });
    },
  };
}

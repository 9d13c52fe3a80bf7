/*
 * Creates short links and redirects them, both through a table that maps a new id to a path with
 * its query. A creation passes the intercept, then the checks of the key, the domain prefix and
 * the target, and the first that fails decides the error. Following a link only reads the table.
 */
import { findTenant } from '../../../scripts/buildInput.ts';
import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import settings from '../settings.json' with { type: 'json' };
import { newId, type Row, table } from '../world/store.ts';

interface ShortLink extends Row {
  link: string;
}

const shortLinks = table<ShortLink>('ShortLink');

/** The tenant has a link domain in each environment. */
const isKnownPrefix = (prefix: unknown) =>
  ['', 'dev', 'stg'].some((stage) => prefix === `https://${stage}${findTenant().dynamicLinkPrefix}${settings.dynamicLinkDomain}`);

interface LinkRequest {
  dynamicLinkInfo?: { domainUriPrefix?: string; link?: string };
}

/** Creates a short link (POST "/link-service/v1/shortLinks"). */
export async function shortLinkService(call: Call) {
  if (!(await applyIntercept(call, 'shortLinks'))) return;
  const { dynamicLinkInfo: { domainUriPrefix, link } = {} } = (await call.json()) as LinkRequest;
  const refuse = (status: number, message: string) =>
    call.sendJson({ error: { code: status, message, status: 'INVALID_ARGUMENT' } }, status);
  if (call.url.searchParams.get('key') !== settings.dynamicLinkWebApiKey) return refuse(403, 'API key not valid.');
  if (!isKnownPrefix(domainUriPrefix)) return refuse(400, `Unknown domainUriPrefix "${domainUriPrefix ?? ''}".`);
  // A relative link counts from the platform's own origin, so "/a?b=1#c" is accepted and stored as
  // "/a?b=1", without its fragment. The canParse check comes first because the constructor throws
  // on a malformed address.
  const target = URL.canParse(link ?? '', call.origin) ? new URL(link ?? '', call.origin) : undefined;
  // An empty link would resolve to the origin itself and pass the comparison, so it is refused
  // separately.
  if (!link || target?.origin !== call.origin) return refuse(400, 'The link is outside of the allowed addresses.');
  const { id } = shortLinks.put({ id: newId(8), link: target.pathname + target.search });
  return call.sendJson({ shortLink: `${call.origin}/links/${id}`, previewLink: `${call.origin}/links/${id}?d=1` });
}

/** Redirects "/links/ID" to its target. On a phone, a real short link opens the application. */
export function followShortLink(call: Call) {
  // An unknown id leads to "/" instead of an error.
  const link = shortLinks.get(call.path.split('/')[2])?.link ?? '/';
  call.response.writeHead(302, { Location: link, 'Cache-Control': 'no-store' }).end();
}

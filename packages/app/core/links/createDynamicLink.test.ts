// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { createDynamicLink, toLinkRequest } from './createDynamicLink';

/**
 * The empty `imageUrl` is what makes `toLinkRequest` fall back to `meta.ogImage`.
 */
const page = { path: '/live/l1', socialMeta: { title: 'Live', description: '', imageUrl: '' } };

test.each([
  ['production', 'https://velmiranoste.links.example'],
  ['staging', 'https://stgvelmiranoste.links.example'],
  ['development', 'https://devvelmiranoste.links.example'],
  ['elsewhere', undefined],
])('%s has the link domain %s', (environment, domain) => {
  const config = { ...EnvironmentConfig, environment, dynamicLinkPrefix: 'velmiranoste', dynamicLinkDomain: '.links.example' };
  // The round trip through JSON drops keys whose value is undefined, just as the request body
  // does. For "elsewhere" the key itself must be gone, which the last check of this test tells
  // apart from a key without a value.
  const { dynamicLinkInfo } = JSON.parse(JSON.stringify(toLinkRequest(page, config)));
  expect(dynamicLinkInfo.domainUriPrefix).toBe(domain);
  expect(dynamicLinkInfo.iosInfo.iosCustomScheme).toBe(domain);
  expect('domainUriPrefix' in dynamicLinkInfo).toBe(domain !== undefined);
});

test('a page without a picture is shared with the default one', () => {
  const { socialMetaTagInfo } = toLinkRequest(page).dynamicLinkInfo;
  expect(socialMetaTagInfo.socialImageLink).toBe(EnvironmentConfig.meta.ogImage);
});

test('a link is asked for once: browsers share only shortly after a tap, which waiting for it may use up', async () => {
  const request = vi
    .spyOn(window, 'fetch')
    .mockImplementation(async () => Response.json({ shortLink: 'https://links.example/1' }));
  // A path of its own, since the map of links outlives a test: with `page` itself, the next test
  // would find this link there and never reach its failing `fetch`.
  const artist = { ...page, path: '/artists/1' };
  // Two letters make two rounds; the second is answered from the map.
  for (const _ of 'ab') expect(await createDynamicLink(artist)).toEqual({ value: 'https://links.example/1' });
  expect(request).toHaveBeenCalledOnce();
});

test('a page whose short link doesn’t come is shared by its own address', async () => {
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response('', { status: 404 }));
  expect(await createDynamicLink(page)).toEqual({ value: `${EnvironmentConfig.deepLinkUrl}/live/l1` });
});

// @vitest-environment jsdom
import { afterEach, expect, test, vi } from 'vitest';
import { buildGenerationRequest, generateTemplateImage } from './generateTemplateImage';

// Removes the stubbed `fetch`, so that one test's answer can't reach the next.
afterEach(() => vi.unstubAllGlobals());

const element = (elementName: string, type: 'text' | 'image', value: string | null) => ({
  __typename: 'ImageTemplateElement' as const,
  elementName,
  type,
  value,
});
/**
 * Covers a text without a value, an image with an address and an image without one.
 */
const template = {
  __typename: 'ImageTemplate' as const,
  templateId: 't-1',
  templateFormatName: null,
  overrideElements: [element('name', 'text', null), element('face', 'image', 'https://a/1'), element('ground', 'image', null)],
};

test('a photo replaces every image, with its right type and without its location', async () => {
  expect(await buildGenerationRequest(template)).toEqual({
    template_format_name: '',
    elements: { name: { payload: '' }, face: { image_url: 'https://a/1' }, ground: { image_url: '' } },
  });
  // The expected photo keeps its length and its signs: only the digits of the location become
  // zeros. Its type is the full `image/jpeg`.
  const photo = { image_encoded: `data:image/jpeg;base64,${btoa('\xff\xd8+00.0000+000.0000/')}` };
  // Has the bare type "jpeg" that picked photos come with, and a location written as plain text
  // after the first two bytes.
  const file = new File([Uint8Array.of(0xff, 0xd8), '+35.6586+139.7454/'], 'photo.jpeg', { type: 'jpeg' });
  expect((await buildGenerationRequest(template, file)).elements).toEqual({ name: { payload: '' }, face: photo, ground: photo });
  // A template without elements still gives a valid, empty object.
  expect((await buildGenerationRequest({ ...template, overrideElements: null })).elements).toEqual({});
});

// Failures are expected to resolve to undefined, not to reject.
test.each([
  ['an address', () => Response.json({ file: { url: 'https://a/2' } }), 'https://a/2'],
  ['an address by its old name', () => Response.json({ image: { url: 'https://a/2' } }), 'https://a/2'],
  ['an answer without one', () => Response.json({}), undefined],
  ['an outage', () => new Response('', { status: 503 }), undefined],
])('%s', async (_, answer, address) => {
  // The answer is made when `fetch` is called, as a response body can be read only once.
  vi.stubGlobal('fetch', async () => answer());
  expect(await generateTemplateImage(template)).toBe(address);
});

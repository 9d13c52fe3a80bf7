import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { generateTemplateImage } from '../shared/generateTemplateImage';
import type { ImageTemplateFragment } from '../shared/ImageTemplate.generated';

type Template = ImageTemplateFragment | null | undefined;

/** Compares templates by content: each answer of the server brings new objects, and generating an image again costs money. */
const keyOf = (template: Template) => (template?.templateId ? JSON.stringify(template) : '');

/**
 * Generates images from templates that need no photo, one after the other. `generateMissing` tries the failed ones again, and
 * resolves when none is left to try.
 */
export function useTemplateImages(templates: Template[]) {
  const [images, setImages] = useState<Record<string, string>>({});
  const latest = useRef(images);
  const queue = useRef(Promise.resolve());
  const keys = templates.map(keyOf);

  async function generateAll() {
    for (const [index, key] of keys.entries()) {
      const template = templates[index];
      if (!key || !template || latest.current[key]) continue;
      const url = await generateTemplateImage(template);
      if (!url) continue;
      latest.current = { ...latest.current, [key]: url };
      setImages(latest.current);
    }
  }
  function generateMissing() {
    queue.current = queue.current.then(generateAll);
    return queue.current;
  }

  const generateOnChange = useEffectEvent(generateMissing);
  const contents = keys.join();
  useEffect(() => {
    if (contents) void generateOnChange();
  }, [contents]);

  return {
    pictureOf: (template: Template) => images[keyOf(template)],
    /** Like `pictureOf`, but up to date as soon as `generateMissing` has resolved. */
    latestPictureOf: (template: Template) => latest.current[keyOf(template)],
    generateMissing,
  };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { generateTemplateImage } from '../shared/generateTemplateImage';
import type { ImageTemplateFragment } from '../shared/ImageTemplate.generated';

type Template = ImageTemplateFragment | null | undefined;

/** Compares templates by content: each answer of the server brings new objects, and drawing a picture again costs money. */
const keyOf = (template: Template) => (template?.templateId ? JSON.stringify(template) : '');

/**
 * Has pictures drawn from templates that need no photo, one after the other. `makeMissing` tries the failed ones again, and
 * resolves when none is left to try.
 */
export function useTemplateImages(templates: Template[]) {
  const [pictures, setPictures] = useState<Record<string, string>>({});
  const made = useRef(pictures);
  const underWay = useRef(Promise.resolve());
  const keys = templates.map(keyOf);

  async function makeAll() {
    for (const [place, key] of keys.entries()) {
      const template = templates[place];
      if (!key || !template || made.current[key]) continue;
      const address = await generateTemplateImage(template);
      if (!address) continue;
      made.current = { ...made.current, [key]: address };
      setPictures(made.current);
    }
  }
  function makeMissing() {
    underWay.current = underWay.current.then(makeAll);
    return underWay.current;
  }

  const begin = useEffectEvent(makeMissing);
  const contents = keys.join();
  useEffect(() => {
    if (contents) void begin();
  }, [contents]);

  return {
    pictureOf: (template: Template) => pictures[keyOf(template)],
    /** Like `pictureOf`, but up to date as soon as `makeMissing` has resolved. */
    latestPictureOf: (template: Template) => made.current[keyOf(template)],
    makeMissing,
  };
}

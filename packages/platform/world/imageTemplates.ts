import { newId, type Row, table } from './store.ts';

/** A text or image that the image service puts into the template. */
export interface TemplateElement {
  elementName: string;
  type: 'text' | 'image';
  value: string;
}

/** A design with an artist's own texts and images. Only the artist gets its id, with which anybody could have it rendered. */
export interface ImageTemplate extends Row {
  artistId: string;
  /** Which image of which campaign. */
  purpose: string;
  format: 'card' | 'banner';
  overrideElements: TemplateElement[];
}

export const imageTemplates = table<ImageTemplate>('ImageTemplateRecord');

/** Creates or updates an artist's template for this purpose. Its id stays the same. */
export function saveTemplate(template: Omit<ImageTemplate, 'id'>): ImageTemplate {
  const { artistId, purpose } = template;
  const existing = imageTemplates.find((each) => each.artistId === artistId && each.purpose === purpose);
  return imageTemplates.put({ ...template, id: existing?.id ?? newId() });
}

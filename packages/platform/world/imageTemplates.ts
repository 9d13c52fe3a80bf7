import { newId, type Row, table } from './store.ts';

/** What the image service prints or shows in one place of a picture. */
export interface TemplateElement {
  elementName: string;
  type: 'text' | 'image';
  value: string;
}

/** A design filled in for one artist. Whoever knows its id may have it drawn; only this artist is told. */
export interface ImageTemplate extends Row {
  artistId: string;
  /** Which picture of which campaign. */
  purpose: string;
  format: 'card' | 'banner';
  overrideElements: TemplateElement[];
}

export const imageTemplates = table<ImageTemplate>('ImageTemplateRecord');

/** Gives an artist the template for this purpose: always the same one, brought up to date. */
export function handOut(template: Omit<ImageTemplate, 'id'>): ImageTemplate {
  const { artistId, purpose } = template;
  const present = imageTemplates.find((each) => each.artistId === artistId && each.purpose === purpose);
  return imageTemplates.put({ ...template, id: present?.id ?? newId() });
}

import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { captureError } from '~/core/reports/captureError';
import { stripLocation } from '~/core/uploads/stripLocation';
import { contentTypeOf } from '~/core/uploads/uploadTarget';
import type { ImageTemplateFragment } from './ImageTemplate.generated';

/** In milliseconds. */
const timeout = 60_000;

/** A picked photo has a mere word such as "jpeg" as its type. The data URL needs the full MIME type. */
async function readPhotoAsDataUrl(photo: File) {
  const typed = new Blob([await stripLocation(photo)], { type: contentTypeOf(photo) ?? photo.type });
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(typed);
  });
}

export async function buildGenerationRequest({ templateFormatName, overrideElements }: ImageTemplateFragment, photo?: File) {
  const encoded = photo && (await readPhotoAsDataUrl(photo));
  const elements: Record<string, object> = {};
  for (const { elementName, type, value } of overrideElements ?? []) {
    if (type === 'text') elements[elementName ?? ''] = { payload: value ?? '' };
    if (type === 'image') elements[elementName ?? ''] = encoded ? { image_encoded: encoded } : { image_url: value ?? '' };
  }
  return { template_format_name: templateFormatName ?? '', elements };
}

/**
 * Generates an image from a template, with the artist's photo in place of the template's images. Returns its URL, or undefined
 * when that failed. Each call costs money.
 */
export async function generateTemplateImage(template: ImageTemplateFragment, photo?: File): Promise<string | undefined> {
  const { abyssaleApiKey: key, abyssaleApiUrl } = EnvironmentConfig;
  try {
    const answer = await fetch(`${abyssaleApiUrl}banner-builder/${template.templateId}/generate`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...(key && { 'x-api-key': key }) },
      body: JSON.stringify(await buildGenerationRequest(template, photo)),
      signal: AbortSignal.timeout(timeout),
    });
    if (!answer.ok) throw new Error(`The image service answers with ${answer.status}.`);
    // The service is renaming "image" to "file".
    const { file, image } = (await answer.json()) as Partial<Record<'file' | 'image', { url?: string }>>;
    return (file ?? image)?.url || undefined;
  } catch (error) {
    captureError(error, 'generateTemplateImage');
    return undefined;
  }
}

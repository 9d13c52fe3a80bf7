import { getPlatform } from '~/core/device/platform';
import { useTranslator } from '~/locales/useTranslator';

const fallbackName = 'revenue.csv';

/** The last part of the URL's path. Some file storages write the slashes of their folders as "%2F". */
const fileNameFromUrl = (url: string, fallback: string) =>
  decodeURIComponent(new URL(url, window.location.href).pathname).split('/').at(-1) || fallback;

async function readCsv(url: string) {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${answer.status}`);
  return answer.blob();
}

function saveInBrowser(csv: Blob, name: string) {
  const href = URL.createObjectURL(csv);
  Object.assign(document.createElement('a'), { href, download: name }).click();
  // The browser reads the file a moment after the click.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}

/** Rejects with a text to show when the file couldn't be fetched or saved. */
export function useCsvDownload() {
  const { t } = useTranslator();

  return async function downloadCsv(url: string) {
    const csv = await readCsv(url).catch(() => {
      throw new Error(t('fileNotSaved'));
    });
    const name = fileNameFromUrl(url, fallbackName);
    if (getPlatform() === 'web') return saveInBrowser(csv, name);
    const { writeDocumentFile } = await import('./writeDocumentFile');
    if (!(await writeDocumentFile(name, csv))) throw new Error(t('storageDeniedError'));
  };
}

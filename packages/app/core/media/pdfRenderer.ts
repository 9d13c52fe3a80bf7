import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker&url';
import { pdfjs } from 'react-pdf';

pdfjs.GlobalWorkerOptions.workerSrc = workerUrl;

// The build puts them there (scripts/pdfFiles.ts).
const folder = `/assets/pdf-${pdfjs.version}`;

/** A renderer at work in a thread of its own, and where it finds what a file doesn't bring along. */
export function startRenderer() {
  const worker = new pdfjs.PDFWorker();
  // Rejects when the fan leaves before it has started. A document that waits for it tells what else goes wrong.
  worker.promise.catch(() => undefined);
  return {
    worker,
    cMapUrl: `${folder}/cmaps/`,
    standardFontDataUrl: `${folder}/standard_fonts/`,
    wasmUrl: `${folder}/wasm/`,
    iccUrl: `${folder}/iccs/`,
  };
}

export type Renderer = ReturnType<typeof startRenderer>;

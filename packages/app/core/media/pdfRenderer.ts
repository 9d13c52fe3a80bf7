import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker&url';
import { pdfjs } from 'react-pdf';

pdfjs.GlobalWorkerOptions.workerSrc = workerUrl;

// The build puts them there (scripts/pdfFiles.ts).
const folder = `/assets/pdf-${pdfjs.version}`;

/**
 * Starts a PDF.js worker. Returns the `options` of react-pdf's `Document`, with folders of what a PDF may lack, such as fonts.
 */
export function startRenderer() {
  const worker = new pdfjs.PDFWorker();
  // Rejects when the worker is destroyed before it has started. The document that uses it reports all other errors.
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

import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url';
import { pdfjs } from 'react-pdf';

pdfjs.GlobalWorkerOptions.workerSrc = workerUrl;

// The build puts them there (scripts/pdfFiles.ts).
const folder = `/assets/pdf-${pdfjs.version}`;

/** Where the renderer finds what a file doesn't bring along. */
export const rendererOptions = {
  cMapUrl: `${folder}/cmaps/`,
  standardFontDataUrl: `${folder}/standard_fonts/`,
  wasmUrl: `${folder}/wasm/`,
  iccUrl: `${folder}/iccs/`,
};

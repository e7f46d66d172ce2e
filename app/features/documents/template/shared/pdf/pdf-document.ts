import type { PDFDocumentLoadingTask, PDFPageProxy } from 'pdfjs-dist';

/** Letters, fonts and decoders that a PDF may ask for. The release carries them: `tools/build/pdf-files.ts`. */
const FILES = import.meta.env.DEV ? '/node_modules/pdfjs-dist' : '/pdfjs';

/** Without the limit, browsers show nothing at all of a large page. */
const MOST_PIXELS = 16_000_000;

/** A page as it is shown: upright, and cut as its file says. */
export interface PdfPage {
  /** From 1. */
  readonly number: number;
  /** In points. */
  readonly width: number;
  readonly height: number;
  /** Gives up what it draws once it is told to. */
  draw(canvas: HTMLCanvasElement, scale: number): { done: Promise<void>; cancel: () => void };
}

export interface PdfDocument {
  readonly pages: readonly PdfPage[];
  close(): void;
}

export async function openPdf(url: string): Promise<PdfDocument> {
  // The other build asks for browsers of the last few months.
  const [{ getDocument, GlobalWorkerOptions }, { default: workerSrc }] = await Promise.all([
    import('pdfjs-dist/legacy/build/pdf.mjs'),
    import('pdfjs-dist/legacy/build/pdf.worker.min.mjs?url'),
  ]);
  GlobalWorkerOptions.workerSrc = workerSrc;
  const task: PDFDocumentLoadingTask = getDocument({
    url,
    // The content policy of the application allows no WebAssembly. Scripts of the same folder do its work.
    useWasm: false,
    wasmUrl: `${FILES}/wasm/`,
    cMapUrl: `${FILES}/cmaps/`,
    standardFontDataUrl: `${FILES}/standard_fonts/`,
  });
  const close = () => void task.destroy();
  try {
    const { numPages, getPage } = await task.promise.then((file) => ({ numPages: file.numPages, getPage: file.getPage.bind(file) }));
    const pages = await Promise.all(Array.from({ length: numPages }, (_, index) => getPage(index + 1)));
    return { pages: pages.map(toPage), close };
  } catch (error) {
    close();
    throw error;
  }
}

function toPage(page: PDFPageProxy): PdfPage {
  const { width, height } = page.getViewport({ scale: 1 });
  return {
    number: page.pageNumber,
    width,
    height,
    draw(canvas, scale) {
      const sharp = Math.min(scale * devicePixelRatio, Math.sqrt(MOST_PIXELS / (width * height)));
      const viewport = page.getViewport({ scale: sharp });
      Object.assign(canvas, { width: Math.round(viewport.width), height: Math.round(viewport.height) });
      const task = page.render({ canvas, viewport });
      return { done: task.promise, cancel: () => task.cancel() };
    },
  };
}

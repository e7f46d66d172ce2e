import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';

const packaged = join(import.meta.dirname, '../../node_modules/pdfjs-dist');
/** Letters of the Far East, fonts that files name without holding them, and what scanned pages are packed with. */
const FOLDERS = { cmaps: /\.bcmap$/, standard_fonts: /\.(pfb|ttf)$/, wasm: /nowasm_fallback\.js$/ };

/** What the viewer of PDF files asks for by name, once a file needs it. */
export const pdfFiles: Plugin = {
  name: 'pdf-files',
  apply: 'build',
  generateBundle() {
    for (const [folder, kept] of Object.entries(FOLDERS)) {
      for (const file of readdirSync(join(packaged, folder)).filter((name) => kept.test(name))) {
        this.emitFile({ type: 'asset', fileName: `pdfjs/${folder}/${file}`, source: readFileSync(join(packaged, folder, file)) });
      }
    }
  },
};

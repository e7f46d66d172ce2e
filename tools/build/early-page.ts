import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { type Plugin, type Rolldown, build } from 'vite';

const root = resolve(import.meta.dirname, '../..');

/** Puts into the application's page what must not wait for a file: its first script, and the form to sign in. */
export const earlyPage: Plugin = {
  name: 'early-page',
  async transformIndexHtml(html) {
    if (!html.includes('<!-- head.ts -->')) return html;
    const script = await bundle('pages/early/head.ts');
    const form = readFileSync(resolve(root, 'pages/early/sign-in.html'), 'utf8').replace(/\s*\n\s*/g, ' ');
    return html
      .replace('<!-- head.ts -->', () => `<script nonce="__CSP_NONCE_KEY__">${script.replaceAll('</', '<\\/')}</script>`)
      .replace('<!-- sign-in.html -->', () => form);
  },
};

async function bundle(file: string): Promise<string> {
  const built = (await build({
    root,
    configFile: false,
    logLevel: 'warn',
    resolve: { tsconfigPaths: true },
    build: {
      write: false,
      target: 'es2022',
      modulePreload: false,
      rolldownOptions: { input: resolve(root, file), output: { format: 'iife' } },
    },
  })) as Rolldown.RolldownOutput;
  return built.output[0].code.trim();
}

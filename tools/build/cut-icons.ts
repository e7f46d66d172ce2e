import { mkdirSync, readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';

const STYLES = 'remixicon/fonts/remixicon.css';
/** Any other folder may name icons: one too many costs some bytes, one too few is an empty place on a screen. */
const WITHOUT_ICONS = /^(\.|node_modules|dist|docs|e2e|public|tools)/;

const root = join(import.meta.dirname, '../..');
const packages = join(root, 'node_modules');
const cut = join(packages, '.cache/icons.css');

/** Of thousands of icons, the release carries those that the code names. */
export const cutIcons: Plugin = {
  name: 'cut-icons',
  apply: 'build',
  async config() {
    const { styles, characters } = iconsOf(readFileSync(join(packages, STYLES), 'utf8'), readSources());
    const whole = readFileSync(join(packages, STYLES.replace('.css', '.woff2')));
    const font = await subsetFont(whole, characters, { targetFormat: 'woff2' });
    // Within the stylesheet it needs no request of its own.
    const address = `data:font/woff2;base64,${font.toString('base64')}`;
    mkdirSync(dirname(cut), { recursive: true });
    writeFileSync(cut, styles.replace(/src: url.*format\('svg'\)/s, `src: url(${address}) format('woff2')`));
    return { resolve: { alias: { [STYLES]: cut } } };
  },
};

function readSources(): [path: string, text: string][] {
  const folders = readdirSync(root, { withFileTypes: true }).filter((entry) => entry.isDirectory() && !WITHOUT_ICONS.test(entry.name));
  return folders
    .flatMap(({ name }) => readdirSync(join(root, name), { recursive: true, encoding: 'utf8' }).map((file) => join(name, file)))
    .filter((path) => /(?<!\.spec)\.(tsx?|html|css)$/.test(path))
    .map((path) => [path, readFileSync(join(root, path), 'utf8')]);
}

const RULE = /^\.(ri-[\w-]+):before { content: "\\(\w+)"; }\n/gm;
/** Also the beginning of one that is put together. */
const NAME = /(?<![\w-])ri-[\w-]*/g;
/** How a stylesheet draws an icon that no element stands for. */
const CODE = /content: '\\{1,2}(\w+)'/g;

/** The rules and the characters of the icons in these files. */
export function iconsOf(styles: string, files: [path: string, text: string][]): { styles: string; characters: string } {
  const codes = new Map(Array.from(styles.matchAll(RULE), ([, name, code]) => [name!, code!]));
  const used = new Set<string>();
  const faults: string[] = [];
  for (const [path, text] of files) {
    // Stylesheets name all icons at once, by how their classes begin.
    for (const [name] of path.endsWith('.css') ? [] : text.matchAll(NAME)) {
      const code = codes.get(name);
      if (code) used.add(code);
      else faults.push(`${path}: there is no icon "${name}".`);
    }
    for (const [, code] of text.matchAll(CODE)) used.add(code!);
  }
  if (faults.length) throw new Error(`${faults.join('\n')}\nNames that are put together aren't found: write them out.`);
  return {
    styles: styles.replace(RULE, (rule, _name, code: string) => (used.has(code) ? rule : '')),
    characters: String.fromCodePoint(...Array.from(used, (code) => parseInt(code, 16))),
  };
}

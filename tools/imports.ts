/** Checks who imports whom (`import-rules.ts`) and finds import rings: `tsx tools/imports.ts [path]`. */
import { readFileSync, readdirSync } from 'node:fs';
import { posix, relative } from 'node:path';
import { type Import, importsIn, refusal, rings } from './import-rules';

const ROOTS = ['app', 'legacy', 'frontend', 'workers', 'pages', 'website', 'widgets', 'local-api', 'e2e', 'tools'];
/**
 * Whole scopes, but of the unscoped packages just `angular` itself.
 */
const FRAMEWORK = /^(@angular|@uirouter|@ngxs)\/|^angular$/;

// Everything below uses paths from the project's root, so this has to come first. A path given as
// argument is read from there as well, wherever the command was started.
process.chdir(`${import.meta.dirname}/..`);
/**
 * Parsed as plain JSON: a comment in `tsconfig.json` would stop the check.
 */
const aliases: Record<string, string[]> = JSON.parse(readFileSync('tsconfig.json', 'utf8')).compilerOptions.paths;

const there = new Set(readdirSync('.'));
/**
 * Backslashes are replaced because the rules and `known` compare paths with forward slashes.
 */
const files = ROOTS.filter((root) => there.has(root)).flatMap((root) =>
  readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file))
    .map((file) => posix.join(root, file.replaceAll('\\', '/'))),
);
const known = new Set(files);

/** The project's own file that an import names; nothing for packages, pictures and the like. */
function resolve(from: string, path: string): string | undefined {
  const alias = Object.keys(aliases).find((name) => path.startsWith(name.replace('*', '')));
  if (!alias && !path.startsWith('.')) return undefined;
  const target = alias
    ? posix.join(aliases[alias]?.[0]?.replace('*', '') ?? '', path.slice(alias.length - 1))
    : posix.join(posix.dirname(from), path);
  return [target, `${target}.ts`, `${target}.tsx`, target.replace(/\.js$/, '.ts'), `${target}/index.ts`, `${target}/index.tsx`].find(
    (file) => known.has(file),
  );
}

/**
 * Begins with the files that import a framework directly; those that need them are added once
 * `neededBy` is filled.
 */
const framework = new Set<string>();
const imports: Import[] = [];
for (const from of files) {
  for (const { path, kind } of importsIn(readFileSync(from, 'utf8'))) {
    const to = resolve(from, path);
    if (to) imports.push({ from, to, kind });
    else if (kind === 'static' && FRAMEWORK.test(path)) framework.add(from);
  }
}

const needs = new Map(files.map((file) => [file, [] as string[]]));
const neededBy = new Map(files.map((file) => [file, [] as string[]]));
for (const { from, to, kind } of imports) {
  // Types are erased and `import()` waits for a call, so neither can close a ring or hand on the
  // need for a framework.
  if (kind !== 'static') continue;
  needs.get(from)?.push(to);
  neededBy.get(to)?.push(from);
}
// A set visits what is added to it on the way: whoever needs a file that needs a framework joins it.
for (const file of framework) neededBy.get(file)?.forEach((other) => framework.add(other));

const asked = relative('.', process.argv[2] ?? '.');
/**
 * An empty `asked` means everything. The slash keeps 'app/ui' from also taking in 'app/ui-old'.
 */
const isAsked = (file: string): boolean => !asked || file === asked || file.startsWith(`${asked}/`);
/**
 * All files are read even if one folder is asked for, as rings and frameworks reach beyond it.
 * Only the report is narrowed, and a ring counts if any of its files is asked for.
 */
const faults = [
  ...imports
    .map((entry) => ({ ...entry, why: refusal({ ...entry, framework: framework.has(entry.to) }) }))
    .filter(({ why, from }) => why && isAsked(from))
    .map(({ from, to, why }) => `${from} imports ${to}: ${why}`),
  ...rings(needs)
    .filter((ring) => ring.some(isAsked))
    .map((ring) => `Import ring: ${ring.join(' → ')}`),
];

if (faults.length) {
  console.error(faults.join('\n'));
  process.exitCode = 1;
}

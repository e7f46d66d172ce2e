import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';

export interface StepResult {
  ok: boolean;
  output: string;
}

const running = new Set<Promise<boolean>>();

/** Runs one of the project's Node programs, once a processor is free for it; its output is shown only when it fails. */
export async function step(name: string, ...command: string[]): Promise<StepResult> {
  // Tests miss their time limits where more programs share the processors.
  while (running.size >= availableParallelism()) await Promise.race(running);
  const started = Date.now();
  const child = spawn(process.execPath, command, {
    // Told that tests run, the compiler would leave the release to a browser that can't compile it.
    env: { ...process.env, VITEST: undefined, NODE_ENV: undefined, FORCE_COLOR: process.stdout.isTTY ? '1' : '0' },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', (text: string) => (output += text));
  const end = new Promise<boolean>((resolve) => child.on('close', (code) => resolve(code === 0)));
  running.add(end);
  const ok = await end;
  running.delete(end);
  console.log(`${ok ? '✓' : '✗'} ${name} ${((Date.now() - started) / 1000).toFixed(1)} s${ok ? '' : `\n${output.trim()}\n`}`);
  return { ok, output };
}

const lint = ['node_modules/eslint/bin/eslint.js', '--no-error-on-unmatched-pattern'];
const LINT_CACHE = ['--cache', '--cache-location', 'node_modules/.cache/eslint/'];

export const checks = (path = '.'): Promise<StepResult>[] => [
  step('Imports', '--import', 'tsx', 'tools/imports.ts', path),
  step('Format', 'node_modules/prettier/bin/prettier.cjs', '--cache', '--list-different', '--no-error-on-unmatched-pattern', path),
  step('Lint', ...lint, ...LINT_CACHE, path),
  step('Types', '--import', 'tsx', 'tools/types.ts', path),
  step('Promises', ...lint, '--config', 'tools/promises.config.js', path === '.' ? 'local-api' : path),
];

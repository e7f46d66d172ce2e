/** Everything that must hold, from cheap to dear; stops after the first group with a fault: `npm test`. */
import { stripVTControlCharacters } from 'node:util';
import { type StepResult, checks, step } from './steps';

const script = (name: string, file: string): Promise<StepResult> => step(name, '--import', 'tsx', file);
const tests = (name: string, ...options: string[]): Promise<StepResult> => step(name, 'node_modules/vitest/vitest.mjs', 'run', ...options);

const groups = [
  () => [
    tests('Tests of the client', '--project=client'),
    tests('Tests of the host', '--project=node'),
    ...checks(),
    script('Browser', 'tools/browser.ts'),
  ],
  () => [script('Release', 'tools/release.ts')],
  () => [script('Size', 'tools/size.ts'), tests('Journeys', '--config', 'e2e/vitest.config.ts')],
];

let passed = 0;
let failed = 0;
for (const group of groups) {
  for (const { ok, output } of await Promise.all(group())) {
    const [, summary = ''] = /^ *Tests (.*)/m.exec(stripVTControlCharacters(output)) ?? [];
    const count = (word: string): number => Number(new RegExp(`(\\d+) ${word}`).exec(summary)?.[1] ?? 0);
    passed += count('passed');
    // A step without tests counts as one when it fails.
    failed += ok ? 0 : count('failed') || 1;
  }
  if (failed) break;
}
console.log(`${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;

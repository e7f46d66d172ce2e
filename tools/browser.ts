/** Finds the browser for tests, and installs one where that is possible: `tsx tools/browser.ts`. */
import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe', 'msedge.exe'];

const find = (): string | undefined =>
  [
    process.env['CHROMIUM_PATH'] ?? [],
    (process.env['PATH'] ?? '').split(delimiter).flatMap((folder) => NAMES.map((name) => join(folder, name))),
  ]
    .flat()
    .find((path) => existsSync(path));

function install(): string | undefined {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return undefined;
  console.log('Installing Chromium…');
  try {
    execSync('apt-get update && apt-get install --yes --no-install-recommends chromium fonts-liberation', {
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      stdio: ['ignore', 'ignore', 'inherit'],
    });
  } catch {
    // The system has said why, and the caller says what to do instead.
  }
  return find();
}

export const browser = find() ?? install();
if (!browser) {
  console.error('Browser tests need Chromium or Chrome: install it, or put the path of its program into CHROMIUM_PATH.');
  process.exit(1);
}

/** Finds the browser for tests, and installs one where that is possible: `tsx tools/browser.ts`. */
import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe', 'msedge.exe'];

function find(): string | undefined {
  const folders = (process.env['PATH'] ?? '').split(delimiter);
  const paths = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return [process.env['CHROMIUM_PATH'] ?? '', ...paths].find((path) => existsSync(path));
}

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

const found = find() ?? install();
if (!found) {
  console.error('Browser tests need Chromium or Chrome: install it, or put the path of its program into CHROMIUM_PATH.');
  process.exit(1);
}

export const browser = found;

/** Runs before every command that needs packages, so it has none itself: checks Node and installs what is missing. */
import { execSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));
const read = (file) => JSON.parse(readFileSync(file, 'utf8'));

const stop = (sentence) => {
  console.error(sentence);
  process.exit(1);
};

const [major, minor] = process.versions.node.split('.').map(Number);
const supported = read('package.json').engines.node;
const fits = supported.split('||').some((range) => {
  const [, caret, wantedMajor, wantedMinor = 0] = /(\^?)(?:>=)?(\d+)(?:\.(\d+))?/.exec(range);
  return major === +wantedMajor ? minor >= +wantedMinor : !caret && major > +wantedMajor;
});
if (!fits) stop(`Keystead needs Node ${supported}, and this is ${process.versions.node}: see https://nodejs.org.`);

// npm leaves a record of what it has installed; packages for other systems are in the lock file alone.
const record = 'node_modules/.package-lock.json';
const installed = existsSync(record) ? read(record).packages : undefined;
const isMissing = ([path, { version, optional, devOptional }]) => path && !optional && !devOptional && installed[path]?.version !== version;

if (!installed || Object.entries(read('package-lock.json').packages).some(isMissing)) {
  console.log('Installing packages…');
  try {
    execSync(`npm ${installed ? 'install --no-save' : 'ci'} --no-audit --no-fund --loglevel=error`, {
      stdio: ['ignore', 'ignore', 'inherit'],
    });
  } catch {
    stop('The packages could not be installed: npm says above why.');
  }
}

/** Import rules, format, lint, types and forgotten awaits, of everything or of one folder: `npm run check [path]`. */
import { existsSync } from 'node:fs';
import { checks } from './steps';

const path = process.argv[2];
if (path && !existsSync(path)) {
  console.error(`There is no ${path} here.`);
  process.exit(1);
}

const results = await Promise.all(checks(path));
if (!results[1]?.ok) console.log(`Format with: npx prettier --write ${path ?? '.'}`);
process.exitCode = results.every(({ ok }) => ok) ? 0 : 1;

// Labels that the client has in common with features are translated where they are declared.
import '@angular/localize/init';
import { readdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Part } from './feature';

const features = join(import.meta.dirname, '../features');
export const allFeatures = readdirSync(features);

/** Imports a file: as it stands, or compiled anew in development. */
export type Load = (file: string) => Promise<object>;

/** Everything that the files of these features export. A broken file is named and left out, and the others still work. */
export async function loadParts(load: Load, names = allFeatures): Promise<Part[]> {
  const files = names
    .flatMap((name) => readdirSync(join(features, name), { encoding: 'utf8', recursive: true }).map((file) => join(name, file)))
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.spec.ts'))
    .sort()
    .map((file) => join(features, file));
  const found = await Promise.all(
    files.map((file) =>
      load(file).catch((error: Error) => {
        console.error(`[local API] ${relative(process.cwd(), file)} can't be loaded and was left out: ${error.message}`);
        return {};
      }),
    ),
  );
  return found.flatMap((file) => Object.values(file).filter((value): value is Part => typeof value?.part === 'function'));
}

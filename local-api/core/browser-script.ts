import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import ts from 'typescript';
import type { Call } from './call';

/** A file of ours for browsers, without its types: a module, or what an old script tag takes, which finds `exports` around it. */
export async function browserScript(call: Call, folder: string, name: string, module = ts.ModuleKind.ESNext): Promise<string> {
  call.answerHeaders['content-type'] = 'text/javascript; charset=utf-8';
  const source = await readFile(join(folder, `${name}.ts`), 'utf8');
  return ts.transpileModule(source, { compilerOptions: { target: ts.ScriptTarget.ES2022, module } }).outputText;
}

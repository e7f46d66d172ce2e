/** Checks types and templates with Angular's own compiler, all or those of one folder: `tsx tools/types.ts [path]`. */
import { resolve } from 'node:path';
import { NgtscProgram, createCompilerHost, readConfiguration } from '@angular/compiler-cli';
import ts from 'typescript';
import { lostAttributes } from './lost-attributes';

process.chdir(`${import.meta.dirname}/..`);
const asked = resolve(process.argv[2] ?? '.');
const isAsked = (file: string): boolean => file === asked || file.startsWith(`${asked}/`) || asked === process.cwd();

const faults = ['tsconfig.spec.json', 'tsconfig.node.json'].flatMap((config) => {
  const { rootNames, options, errors } = readConfiguration(config, { noEmit: true, _enableTemplateTypeChecker: true });
  const files = rootNames.filter(isAsked);
  if (!files.length) return errors;

  // What a template names without importing it is known all the same, and what a file declares for all.
  const isForAll = (file: string): boolean => file.endsWith('.d.ts') || !!ts.sys.readFile(file)?.includes('declare global');
  const known = rootNames.filter((file) => isForAll(file) || /\/app\/ui\/(?!.*\.(spec|guideline)\.ts$)/.test(file));
  const program = new NgtscProgram([...new Set([...files, ...known])], options, createCompilerHost({ options }));
  return [
    ...errors,
    ...program.getTsOptionDiagnostics(),
    ...program.getNgStructuralDiagnostics(),
    ...files.flatMap((name) => {
      const file = program.getTsProgram().getSourceFile(name);
      return [
        ...program.getTsSyntacticDiagnostics(file),
        ...program.getTsSemanticDiagnostics(file),
        ...program.getNgSemanticDiagnostics(name),
      ];
    }),
    ...lostAttributes(program, files),
  ];
});

if (faults.length) {
  console.error(
    ts.formatDiagnostics(faults, { getCurrentDirectory: () => process.cwd(), getCanonicalFileName: (f) => f, getNewLine: () => '\n' }),
  );
  process.exitCode = 1;
}

/*
 * Compiles a sample held in memory with Angular's own compiler and checks what `lostAttributes`
 * reports about its templates. The compiler host is the real one except for that one file, so
 * Angular's types are read from the installed package.
 */
import { NgtscProgram, createCompilerHost } from '@angular/compiler-cli';
import ts from 'typescript';
import { lostAttributes } from './lost-attributes';

const source = `
import { Component, Directive, NgModule, input } from '@angular/core';

@Directive({ selector: 'button[btn], [action]' })
export class Btn {}
@Directive({ selector: '[mask]' })
export class Mask { readonly mask = input(''); }
@Directive({ selector: 'input[title]' })
export class Hint {}
@Component({ selector: 'field', template: '' })
export class Field { readonly mask = input(''); }
@NgModule({ imports: [Btn], exports: [Btn] })
export class Buttons {}

@Component({ imports: [Field], template: \`
  <button btn>Send</button>
  <div btn data-test="no button" class="btn"></div>
  @if (true) { <p mask="9"></p> }
  <field mask="9" />
  <input title="The browser knows it" />
  <ng-template action />
\` })
export class Lost {}

@Component({ imports: [Buttons, Mask], template: '<button btn mask="9">Send</button>' })
export class Found {}
`;

it('finds attributes for which a directive is there, and not imported', { timeout: 60_000 }, () => {
  const name = `${import.meta.dirname}/sample.ts`;
  const options = { target: ts.ScriptTarget.ES2022, moduleResolution: ts.ModuleResolutionKind.Bundler, _enableTemplateTypeChecker: true };
  const host = createCompilerHost({ options });
  // Bound before it is replaced, or the new function would call itself.
  const getSourceFile = host.getSourceFile.bind(host);
  host.getSourceFile = (file, target) => (file === name ? ts.createSourceFile(file, source, target, true) : getSourceFile(file, target));

  const faults = lostAttributes(new NgtscProgram([name], options, host), [name]);
  // `btn` on the `div` is no fault, as the selector asks for a button. Nor is `mask` on `field`,
  // an input of its own, or `title`, which browsers know. `Found` gets `Btn` through the exports
  // of `Buttons`.
  expect(faults.map(({ messageText }) => messageText)).toEqual([
    "'btn' does nothing here: Lost doesn't import Btn.",
    "'mask' does nothing here: Lost doesn't import Mask.",
    "'action' does nothing here: Lost doesn't import Btn.",
  ]);
});

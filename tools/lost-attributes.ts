import { ErrorCode, type NgtscProgram, OptimizeFor } from '@angular/compiler-cli';
import {
  CssSelector,
  DomElementSchemaRegistry,
  SelectorMatcher,
  type TmplAstElement,
  TmplAstRecursiveVisitor,
  type TmplAstTemplate,
  createCssSelectorFromNode,
  tmplAstVisitAll,
} from '@angular/compiler';
import ts from 'typescript';

const dom = new DomElementSchemaRegistry();
const attributesOf = (selector: string | null): string[] => CssSelector.parse(selector ?? '').flatMap(({ attrs }) => attrs);

/**
 * Attributes in templates for which there is a directive that the component doesn't import. Neither Angular nor the browser
 * says a word, and a button stays bare text.
 */
export function lostAttributes(program: NgtscProgram, files: readonly string[]): ts.Diagnostic[] {
  const checker = program.compiler.getTemplateTypeChecker();
  const classesOf = (file?: ts.SourceFile): ts.ClassDeclaration[] => file?.statements.filter(ts.isClassDeclaration) ?? [];

  const directives = new SelectorMatcher<string>();
  for (const type of program.getTsProgram().getSourceFiles().flatMap(classesOf)) {
    const selector = checker.getDirectiveMetadata(type)?.selector;
    if (selector && type.name) directives.addSelectables(CssSelector.parse(selector), type.name.text);
  }

  const faults: ts.Diagnostic[] = [];
  const lookAt = (node: TmplAstElement | TmplAstTemplate, component: ts.ClassDeclaration): void => {
    const imported = checker.getDirectivesOfNode(component, node) ?? [];
    const lost = node.attributes.filter(
      ({ name }) =>
        !dom.hasProperty('name' in node ? node.name : 'ng-template', dom.getMappedPropName(name), []) &&
        !imported.some(({ inputs, selector }) => inputs.hasBindingPropertyName(name) || attributesOf(selector).includes(name)),
    );
    if (!lost.length) return;
    directives.match(createCssSelectorFromNode(node), ({ attrs }, directive) => {
      for (const { name, sourceSpan } of lost.filter((attribute) => attrs.includes(attribute.name))) {
        const text = `'${name}' does nothing here: ${component.name?.text} doesn't import ${directive}.`;
        faults.push(
          checker.makeTemplateDiagnostic(component, sourceSpan, ts.DiagnosticCategory.Error, ErrorCode.UNCLAIMED_DIRECTIVE_BINDING, text),
        );
      }
    });
  };

  for (const component of files.flatMap((name) => classesOf(program.getTsProgram().getSourceFile(name)))) {
    const visitor = new (class extends TmplAstRecursiveVisitor {
      override visitElement(element: TmplAstElement): void {
        lookAt(element, component);
        super.visitElement(element);
      }

      override visitTemplate(template: TmplAstTemplate): void {
        // One that `*` makes repeats the attributes of its element.
        if (template.tagName === 'ng-template') lookAt(template, component);
        super.visitTemplate(template);
      }
    })();
    // One by one, each template would cost a program of its own.
    tmplAstVisitAll(visitor, checker.getTemplate(component, OptimizeFor.WholeProgram) ?? []);
  }
  return faults;
}

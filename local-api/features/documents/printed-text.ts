import '@angular/localize/init';
import { DocumentAutofillHelper } from '@app/features/documents/template/shared/editor/document-autofill.helper';
import type { UserLandlordMode } from '@app/core/user/user-role';
import { beside } from '../../core/beside';
import { writePdf } from '../../core/pdf';

export interface PrintedText {
  readonly content: string;
  /** What stands in the place of a field, by its token. */
  readonly fields: ReadonlyMap<string, string>;
  /** By their tokens. */
  readonly pictures: ReadonlyMap<string, Uint8Array | undefined>;
  /** What stands below a text in which nobody signs. */
  readonly signatures: string;
  readonly mode?: UserLandlordMode;
}

export const tokenOf = (address: string): string => /\/files\/([\w-]+)/.exec(address)?.[1] ?? '';

export async function draw({ content, fields, pictures, signatures, mode }: PrintedText): Promise<Buffer> {
  const { JSDOM } = await import('jsdom');
  const { document } = new JSDOM(content).window;
  for (const field of document.querySelectorAll<HTMLElement>('.custom-card')) {
    field.outerHTML = fields.get(field.dataset['token'] ?? '') ?? '';
  }
  DocumentAutofillHelper.renameAutofills(document, mode);
  for (const filled of document.querySelectorAll<HTMLElement>('.h-card')) filled.style.backgroundColor = '#dcf2dc';
  const isSigned = document.querySelector('.scriba-editor__signature-section');
  return writePdf(document.body.innerHTML + (isSigned ? '' : signatures), (address) => pictures.get(tokenOf(address)));
}

export const drawBeside = beside(import.meta.filename, draw);

/** A line to write on, where nothing is known. */
const BLANK = '_'.repeat(25);

/** The text with what is known in the place of its fields. */
export async function fillText(content: string, values: Readonly<Record<string, string>>): Promise<string> {
  if (!content.includes('h-card')) return content;
  const { JSDOM } = await import('jsdom');
  const { document } = new JSDOM(content).window;
  DocumentAutofillHelper.renameAutofills(document, null);
  for (const field of document.querySelectorAll('span.h-card')) field.replaceWith(values[field.getAttribute('key') ?? ''] ?? BLANK);
  return document.body.innerHTML;
}

export const fillBeside = beside(import.meta.filename, fillText);

/** The same without the places for signatures and the like: for a text that stands in a larger document, which has its own. */
export async function fillPart(content: string, values: Readonly<Record<string, string>>): Promise<string> {
  const filled = await fillText(content, values);
  if (!filled.includes('custom-card')) return filled;
  const { JSDOM } = await import('jsdom');
  const { document } = new JSDOM(filled).window;
  for (const field of document.querySelectorAll('.custom-card')) {
    const around = field.parentElement;
    field.remove();
    if (around?.matches('p') && !around.children.length && !around.textContent?.trim()) around.remove();
  }
  return document.body.innerHTML;
}

export const fillPartBeside = beside(import.meta.filename, fillPart);

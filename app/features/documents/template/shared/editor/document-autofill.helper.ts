import { UserLandlordMode } from '@app/core/user/user-role';
import { AutofillElement } from '../../api/autofill-element';
import { autofillFieldsOf, landlordFields, propertyManagerFields } from '../../api/autofill-labels';

type Mode = UserLandlordMode | null | undefined;

const OWNER = 'owner';

/** In letters. They are no fields for landlords, but places to write on. */
const lines: Partial<Record<string, number>> = {
  [AutofillElement.BlankElementShort]: 10,
  [AutofillElement.BlankElementMedium]: 25,
  [AutofillElement.BlankElementLong]: 50,
};

/** What is filled in, as the markup of a text holds it. */
const SELECTOR = 'span.h-card';

export class DocumentAutofillHelper {
  static readonly getAutofillElements = autofillFieldsOf;

  /** A landlord has no owners to write about. */
  static readonly isDisabled = (key: string | null | undefined, mode: Mode): boolean =>
    mode !== UserLandlordMode.PM && !!key && key in propertyManagerFields && key.startsWith(OWNER);

  /** A text that was written in another working mode, in the words of this one. */
  static replaceAutofillsByMode(html: string | null | undefined, mode: Mode): string {
    if (!html?.includes('h-card')) return html ?? '';
    const { body } = new DOMParser().parseFromString(html, 'text/html');
    return DocumentAutofillHelper.renameAutofills(body, mode) ? body.innerHTML : html;
  }

  /** True when the text had other words. */
  static renameAutofills(text: ParentNode, mode: Mode): boolean {
    let isChanged = false;
    for (const field of text.querySelectorAll(SELECTOR)) {
      const key = field.getAttribute('key') ?? findKey(field.textContent);
      const length = lines[key ?? ''];
      if (length) {
        field.replaceWith('_'.repeat(length));
        isChanged = true;
        continue;
      }
      const label = getValue(key, mode);
      if (!key || !label) continue;
      const before = field.outerHTML;
      field.className = DocumentAutofillHelper.isDisabled(key, mode) ? 'h-card disabled' : 'h-card';
      field.setAttribute('key', key);
      field.textContent = label;
      isChanged ||= field.outerHTML !== before;
    }
    return isChanged;
  }

  /** Office programs join words by spaces at which no line may break. */
  static replaceJoinedSpaces(html: string | null | undefined): string {
    return (html ?? '').replace(/(?<=\S)(?:&nbsp;|\u00a0)(?=\S)/g, ' ');
  }
}

/** The words of this mode, for fields that differ by it. */
function getValue(key: string | undefined, mode: Mode): string | undefined {
  const labels: Partial<Record<string, string>> = { ...propertyManagerFields, ...(mode !== UserLandlordMode.PM && landlordFields) };
  return key && labels[key];
}

/** Early texts hold labels alone. */
function findKey(text: string | null): AutofillElement | undefined {
  const wanted = text?.trim().toLowerCase();
  const labels = [...Object.entries(propertyManagerFields), ...Object.entries(landlordFields)];
  return labels.find(([, label]) => label.toLowerCase() === wanted)?.[0] as AutofillElement | undefined;
}

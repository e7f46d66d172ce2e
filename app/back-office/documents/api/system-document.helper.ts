import { AutofillElement } from '@app/features/documents/template/api/autofill-element';
import { type AutofillFields, autofillFieldsFor } from '@app/features/documents/template/api/autofill-labels';
import type { GroupType } from '@app/features/documents/template/api/document-template';

/** Lines to write on, once the document is printed. On a PDF there are lines already. */
const blank: AutofillFields = {
  [AutofillElement.BlankElementLong]: $localize`Blank element long`,
  [AutofillElement.BlankElementMedium]: $localize`Blank element medium`,
  [AutofillElement.BlankElementShort]: $localize`Blank element short`,
};

export class SystemDocumentHelper {
  /** What a template of the library can be filled with, in the words of landlords. */
  static getAutofillElements(type: GroupType | undefined, isPdf = false): AutofillFields {
    return { ...(!isPdf && blank), ...autofillFieldsFor(type, undefined) };
  }
}

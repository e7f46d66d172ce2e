/*
 * Builds the form that maps fields to columns and computes what is shown around it. A column is
 * known by its place in `titles`, counted from 0, and null stands for a field without one. The
 * methods hold no state: `getMappingForm` makes the blank form, `getMatchedFields` proposes a
 * mapping that the page puts into it after an upload, and the rest derive options and labels.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { SelectOption } from '../forms/options/select-option';
import type { ImportConfig } from './import-config';
import type { MappedTitles } from './import-record';

type Fields = ImportConfig['fields'];
type Titles = readonly (string | null)[];

export type ImportMappingForm = FormGroup<{
  mapped_titles: FormGroup<Record<string, FormControl<number | null>>>;
  import_first_row: FormControl<boolean>;
}>;

/** "Sub-category*" is the "subcategory" of somebody else. */
const bare = (title: string): string => title.toLowerCase().replace(/[^\p{L}\p{M}\p{N}]/gu, '');

const isRequired = (control: FormControl<number | null>): boolean => control.hasValidator(Validators.required);

export class ImportMappingHelper {
  static getMappingForm(fields: Fields): ImportMappingForm {
    const controls = Object.entries(fields).map(
      ([key, field]) => [key, new FormControl<number | null>(null, field.isRequired ? Validators.required : null)] as const,
    );
    return new FormGroup({
      mapped_titles: new FormGroup(Object.fromEntries(controls)),
      import_first_row: new FormControl(false, { nonNullable: true }),
    });
  }

  /** The columns whose titles are labels of fields. "State" is a "State / region", too. Of several, the first that holds something. */
  static getMatchedFields(fields: Fields, titles: Titles, empty: readonly number[] = []): MappedTitles {
    // A null title stays in the list, so that the places of the columns after it do not shift.
    const known = titles.map((title) => title && bare(title));
    const found = Object.entries(fields).map(([key, { label, otherLabels = [] }]) => {
      // "State / region" gives `stateregion`, `state` and `region`. A title has to equal one of
      // these names; containing one is not enough.
      const names = [label, ...label.split('/'), ...otherLabels].map(bare);
      const columns = [...known.keys()].filter((column) => names.includes(known[column] ?? ''));
      // If all matches are empty columns, the first is still taken; -1 means no match and is
      // filtered out below, while 0 is a proper column. Fields are matched independently, so two
      // that share a name get the same column.
      return [key, columns.find((column) => !empty.includes(column)) ?? columns[0] ?? -1] as const;
    });
    return Object.fromEntries(found.filter(([, column]) => column >= 0));
  }

  static getSelectOptions(titles: Titles): SelectOption<number>[] {
    // A null title at key 2 is shown as "#3": people count from 1, the key from 0.
    return titles.map((title, key) => ({ key, value: title === null ? `#${key + 1}` : ImportMappingHelper.toLabel(title) }));
  }

  static getRequiredFormFields({ controls }: ImportMappingForm['controls']['mapped_titles']): string[] {
    return Object.keys(controls).filter((key) => isRequired(controls[key]!));
  }

  static getRequiredFieldsLabel(form: ImportMappingForm, fields: Fields): string {
    const required = ImportMappingHelper.getRequiredFormFields(form.controls.mapped_titles);
    return required.map((key) => fields[key]!.label.toLowerCase()).join(', ');
  }

  /** Example files mark with a "*" what must be filled in. */
  private static toLabel(title: string): string {
    return title.replace('*', '').trim();
  }
}

import { type AbstractControl, FormArray, FormControl, FormGroup, type ValidatorFn } from '@angular/forms';
import { isPlainObject } from '@app/core/model/object.helper';

type Made<Entry, Item> = (item?: Item) => Entry;

/**
 * The entries of a list in a form, such as loans: drawn by `form-list`, and sent as what was added, changed and removed. It makes its rows
 * itself, since others may add some to the record meanwhile.
 *
 *     loans: new FormRows((loan?: Partial<Loan>) => new LoanForm(loan).formGroup, property.loans)
 */
export class FormRows<Entry extends AbstractControl = AbstractControl, Item = never> extends FormArray<Entry> {
  /** Nothing tells the entries of the record apart, so the list is sent as a whole. */
  isWhole = false;

  constructor(
    private readonly make: Made<Entry, Item>,
    items: readonly Item[] | null = [],
    validators?: ValidatorFn,
  ) {
    super(
      (items ?? []).map((item) => withId(make(item), item)),
      validators,
    );
    this.isWhole = hasNoIds(items);
  }

  create(item?: Item): Entry {
    return withId(this.make(item), item);
  }

  /** Makes these its entries, in the place of all others. */
  fill(items: readonly Item[]): void {
    this.clear({ emitEvent: false });
    for (const item of items) this.push(this.create(item), { emitEvent: false });
    this.isWhole = hasNoIds(items);
    this.updateValueAndValidity();
  }
}

const hasNoIds = (items: readonly unknown[] | null): boolean => !!items?.some((item) => isPlainObject(item) && item['id'] == null);

/** By it the host knows the entry again. */
function withId<Entry extends AbstractControl>(entry: Entry, item: unknown): Entry {
  const { id } = Object(item) as { id?: unknown };
  if (id != null && entry instanceof FormGroup) entry.addControl('id', new FormControl(id), { emitEvent: false });
  return entry;
}

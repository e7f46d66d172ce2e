import { type AbstractControl, FormArray, FormControl, FormGroup, type ValidatorFn } from '@angular/forms';

type Made<Entry, Item> = (item?: Item) => Entry;

/**
 * The entries of a list in a form, such as loans: drawn by `form-list`, and sent as what was added, changed and removed. It makes its rows
 * itself, since others may add some to the record meanwhile.
 *
 *     loans: new FormRows((loan?: Partial<Loan>) => new LoanForm(loan).formGroup, property.loans)
 */
export class FormRows<Entry extends AbstractControl = AbstractControl, Item = never> extends FormArray<Entry> {
  constructor(
    private readonly make: Made<Entry, Item>,
    items: readonly Item[] | null = [],
    validators?: ValidatorFn,
  ) {
    super(
      (items ?? []).map((item) => withId(make(item), item)),
      validators,
    );
  }

  create(item?: Item): Entry {
    return withId(this.make(item), item);
  }

  /** Makes these its entries, in the place of all others. */
  fill(items: readonly Item[]): void {
    this.clear({ emitEvent: false });
    for (const item of items) this.push(this.create(item), { emitEvent: false });
    this.updateValueAndValidity();
  }
}

/** By it the host knows the entry again. */
function withId<Entry extends AbstractControl>(entry: Entry, item: unknown): Entry {
  const { id } = Object(item) as { id?: unknown };
  if (id != null && entry instanceof FormGroup) entry.addControl('id', new FormControl(id), { emitEvent: false });
  return entry;
}

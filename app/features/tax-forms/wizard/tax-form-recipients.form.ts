/*
 * Holds the people found for a tax form beside the ids that were left out, and derives the chosen
 * ones from both. The group's validator reads that derived list, so a change to either control
 * checks it again. Edits go through setValue and then mark the group dirty, which setValue doesn't
 * do by itself.
 */
import { type AbstractControl, FormControl, FormGroup, type ValidationErrors } from '@angular/forms';
import { type TaxFormRecipient, hasTaxAddress, hasTaxNumber } from '../api/tax-form';

/** Who gets a form: all that the host has found, but for those whom the landlord leaves out. */
export class TaxFormRecipientsForm extends FormGroup<{
  list: FormControl<readonly TaxFormRecipient[] | null>;
  leftOut: FormControl<readonly number[]>;
}> {
  constructor() {
    super(
      {
        list: new FormControl<readonly TaxFormRecipient[] | null>(null),
        leftOut: new FormControl<readonly number[]>([], { nonNullable: true }),
      },
      (form: AbstractControl): ValidationErrors | null => {
        const chosen = (form as TaxFormRecipientsForm).chosen;
        // An unread list gives undefined and so counts as incomplete, while an empty choice
        // passes.
        return chosen?.every((each) => hasTaxNumber(each) && hasTaxAddress(each)) ? null : { incomplete: true };
      },
    );
  }

  /** Nothing before they are read. */
  get chosen(): readonly TaxFormRecipient[] | undefined {
    const { list, leftOut } = this.controls;
    return list.value?.filter(({ id }) => !leftOut.value.includes(id));
  }

  replace(changed: TaxFormRecipient): void {
    this.controls.list.setValue(this.controls.list.value!.map((each) => (each.id === changed.id ? changed : each)));
    this.markAsDirty();
  }

  toggle(id: number): void {
    const { leftOut } = this.controls;
    // With 3 and 5 left out, toggling 5 gives [3], and toggling 7 gives [3, 5, 7].
    leftOut.setValue(leftOut.value.includes(id) ? leftOut.value.filter((each) => each !== id) : [...leftOut.value, id]);
    this.markAsDirty();
  }
}

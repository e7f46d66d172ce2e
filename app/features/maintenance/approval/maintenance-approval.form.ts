/*
 * Builds the form for an approval request, with one owner and a list of quotes. The owners passed
 * to the constructor settle the first control, and the list is then filled up to its minimum.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormRows } from '@app/ui/forms/model/form-rows';
import type { SelectOption } from '@app/ui/forms/options/select-option';

const { min, required } = Validators;

/** A quote that the landlord has collected. */
export class MaintenanceApprovalBidForm extends FormModel {
  /**
   * An amount of 0 fails and 0.01 passes; the file may be left out.
   */
  override readonly formGroup = new FormGroup({
    amount: new FormControl<number | null>(null, [required, min(0.01)]),
    file: new FormControl<StoredFile | null>(null),
  });
}

export class MaintenanceApprovalForm extends FormModel {
  /** There is nothing to choose from less. */
  static readonly FEWEST_BIDS = 2;

  override readonly formGroup;

  /** A single owner is chosen already. */
  constructor([only, ...others]: readonly SelectOption<number>[]) {
    super();
    // One owner with key 5 gives the value 5, locked. None or several give null and an open,
    // required choice.
    const isOnly = !!only && !others.length;
    this.formGroup = new FormGroup({
      owner_id: new FormControl({ value: isOnly ? only.key : null, disabled: isOnly }, required),
      bids: new FormRows(() => new MaintenanceApprovalBidForm().formGroup),
    });
    // Has to follow the assignment above, since `addBid` reads `formGroup`.
    for (let count = 0; count < MaintenanceApprovalForm.FEWEST_BIDS; count++) this.addBid();
  }

  addBid(): void {
    const { bids } = this.formGroup.controls;
    bids.push(bids.create());
  }
}

import { FormGroup } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { type AccountData, accountControls, requireBusinessOfLandlords } from '../form/account-controls';

/** An account that its owner opens with one of another service, and so without a password. */
export class SocialInfoFormModel extends FormModel {
  readonly formGroup = new FormGroup(accountControls(this.data));

  constructor(private readonly data: AccountData) {
    super();
    requireBusinessOfLandlords(this.formGroup.controls);
  }
}

/*
 * Lets users change their postal address in a small dialog. The whole form group is handed to
 * `geo-group-control`, and the line for the unit is placed inside it as a field of its own. As in
 * the dialog for the additional settings, `save` and `stored()` are inherited, so this class adds
 * no more than the controls.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalModule } from '@app/ui/modal/modal.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountForm } from '../profile/account-form';

/**
 * A function, so that each name gets its own control.
 */
const text = () => new FormControl('', { nonNullable: true });

@Component({
  selector: 'account-address-settings-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, SettingsFormComponent],
  template: `
    <modal size="sm">
      <modal-title i18n>Address</modal-title>
      <modal-body>
        <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()">
          <geo-group-control fieldnameAddress="address1" hasMore [parentFormGroup]="form">
            <pickline-input
              class="g-col-md-8"
              data-test="address-unit"
              formControlName="address2"
              i18n-label
              label="Unit/Ap. #"
              validationField
            />
          </geo-group-control>
        </form>
      </modal-body>
    </modal>
  `,
})
export class AccountAddressSettingsModalComponent extends AccountForm {
  /**
   * `address1` is also named in the template as `fieldnameAddress`, and `address2` as a
   * `formControlName`, so renaming either means changing both places. The template has no separate
   * input for city, zip, state or country.
   */
  protected readonly form = new FormGroup({
    address1: text(),
    address2: text(),
    city: text(),
    zip: text(),
    state: text(),
    country: text(),
  });
}

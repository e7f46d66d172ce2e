/*
 * Shows the personal details of an individual in a form group that the parent owns.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Country } from '@app/core/model/country';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { AccountAddressComponent } from '../account/owner/account-address.component';
import { SsnFieldComponent } from '../account/owner/ssn-field.component';
import { getLastAdultBirthday } from '../api/legal-age';
import type { StripeConnectWizardForms } from './stripe-connect-wizard.form';

@Component({
  selector: 'stripe-connect-wizard-personal-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountAddressComponent, PicklineFormsModule, SsnFieldComponent],
  templateUrl: './stripe-connect-wizard-personal-details.component.html',
  host: { class: 'grid-form' },
})
export class StripeConnectWizardPersonalDetailsComponent {
  /**
   * The wizard's personal step sends this group's value, then empties and disables its id_number
   * control.
   */
  readonly form = input.required<StripeConnectWizardForms['personal']>();

  protected readonly Country = Country;
  /**
   * Worked out once, when the component is created, so it doesn't move on while the page stays
   * open.
   */
  protected readonly lastBirthday = getLastAdultBirthday();
}

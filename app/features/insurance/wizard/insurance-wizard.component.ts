/*
 * Chooses between recording a policy that the tenant has already and buying a new one, by the
 * branch in the route alone; a missing or unknown branch leads to the purchase.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { RentalWizardBranch } from '../api/rental-wizard';
import { OwnInsuranceWizardComponent } from '../own/own-insurance-wizard.component';
import { InsurancePurchaseWizardComponent } from './insurance-purchase-wizard.component';

/** The two ways to be insured. */
@Component({
  selector: 'insurance-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InsurancePurchaseWizardComponent, OwnInsuranceWizardComponent],
  template: `
    @if (branch() === RentalWizardBranch.InsuranceExists) {
      <own-insurance-wizard />
    } @else {
      <insurance-purchase-wizard />
    }
  `,
})
export class InsuranceWizardComponent {
  /**
   * A template sees the members of its class, not the imports of the module, so the enum is
   * exposed here.
   */
  protected readonly RentalWizardBranch = RentalWizardBranch;
  protected readonly branch = routeParamSignal<RentalWizardBranch | undefined>('branch');
}

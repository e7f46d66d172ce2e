/*
 * Lists the policies of one home and gives each the action that fits it. A policy of Assurant's
 * type links to the insurer's site, another one gets an edit button if can_edit allows it, and the
 * rest get neither. An edit goes through the update service and its modal. The list itself is not
 * changed here: after a save the parent is told, and it has to pass in fresh policies.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { LeasePanelComponent } from '@app/features/leases/shared/view/lease-panel.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { InsuranceConfig } from '../api/insurance-config';
import { isAssurantType } from '../api/insurance-rules';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalInsuranceCardComponent } from './rental-insurance-card.component';
import { RentalInsuranceUpdateActionService } from './rental-insurance-update-action.service';

/** The tenant's policies for a home. */
@Component({
  selector: 'rental-view-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ExternalHrefDirective, LeasePanelComponent, LinkDirective, RentalInsuranceCardComponent],
  template: `
    <lease-panel
      empty="No insurances added"
      heading="Renters insurance"
      i18n-empty
      i18n-heading
      icon="ri-shield-flash-line"
      [count]="insurances().length"
    >
      @for (policy of insurances(); track policy.id) {
        <rental-insurance-card [policy]="policy">
          @if (isAssurantType(policy.type)) {
            <a link data-test="manage-policy" i18n [externalHref]="site">Manage your policy</a>
          } @else if (policy.can_edit) {
            <button btn-default data-test="edit-insurance" i18n size="sm" type="button" (click)="edit(policy)">Edit</button>
          }
        </rental-insurance-card>
      }
    </lease-panel>
  `,
  styles: `
    rental-insurance-card + rental-insurance-card {
      margin-top: var(--space-3);
    }

    rental-insurance-card :is(a, button) {
      margin-left: auto;
    }
  `,
})
export class RentalViewInsuranceComponent {
  readonly rentalId = input.required<number | string>();
  readonly insurances = input.required<readonly RentalInsurance[]>();
  /**
   * Carries no value. The parent answers it by loading the list again.
   */
  readonly insuranceChange = output();

  private readonly insuranceActionService = inject(RentalInsuranceUpdateActionService);
  /**
   * A template reaches names through the component's members, so the imported function needs this
   * field. Its check comes before can_edit, so an Assurant policy with can_edit true still gets
   * the link and no edit button.
   */
  protected readonly isAssurantType = isAssurantType;
  protected readonly site = InsuranceConfig.ASSURANT_POLICY_WEBSITE;

  protected async edit(policy: RentalInsurance): Promise<void> {
    // The copy leaves the policy in the list as it was. rental_id stands after the spread, so the
    // id of this page wins over one that the policy may carry.
    const isSaved = await this.insuranceActionService.update({ ...policy, rental_id: this.rentalId() });
    // A modal that was closed without saving gives false, and then the parent has nothing to
    // reload.
    if (isSaved) this.insuranceChange.emit();
  }
}

import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { InsuranceConfig } from '../api/insurance-config';
import { isAssurantType } from '../api/insurance-rules';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalInsuranceCardComponent } from './rental-insurance-card.component';
import { RentalInsuranceUpdateActionService } from './rental-insurance-update-action.service';

/** The tenant's policies for a home. */
@Component({
  selector: 'rental-view-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ExternalHrefDirective,
    LinkDirective,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    RentalInsuranceCardComponent,
  ],
  template: `
    <panel-main type="details">
      <panel-main-header>
        <panel-main-icon icon="ri-shield-flash-line" />
        <panel-main-title i18n>Renters insurance</panel-main-title>
        @if (insurances().length) {
          <panel-main-title-info data-test="count">{{ insurances().length }}</panel-main-title-info>
        }
      </panel-main-header>
      <panel-main-body>
        @for (policy of insurances(); track policy.id) {
          <rental-insurance-card [policy]="policy">
            @if (isAssurantType(policy.type)) {
              <a link data-test="manage-policy" i18n [externalHref]="site">Manage your policy</a>
            } @else {
              <button btn-default data-test="edit-insurance" i18n size="sm" type="button" (click)="edit(policy)">Edit</button>
            }
          </rental-insurance-card>
        } @empty {
          <panel-main-placeholder i18n>No insurances added</panel-main-placeholder>
        }
      </panel-main-body>
    </panel-main>
  `,
  styles: `
    :host {
      display: block;
    }

    panel-main-body {
      display: grid;
      gap: var(--space-3);
    }

    rental-insurance-card :is(a, button) {
      margin-left: auto;
    }
  `,
})
export class RentalViewInsuranceComponent {
  readonly rentalId = input.required<number | string>();
  readonly insurances = input.required<readonly RentalInsurance[]>();
  readonly insuranceChange = output();

  private readonly insuranceActionService = inject(RentalInsuranceUpdateActionService);
  protected readonly isAssurantType = isAssurantType;
  protected readonly site = InsuranceConfig.ASSURANT_POLICY_WEBSITE;

  protected async edit(policy: RentalInsurance): Promise<void> {
    const isSaved = await this.insuranceActionService.update({ ...policy, rental_id: this.rentalId() });
    if (isSaved) this.insuranceChange.emit();
  }
}

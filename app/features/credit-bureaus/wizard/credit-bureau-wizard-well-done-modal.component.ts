/*
 * Tells the tenant what has just been enabled and where to go next. The state in the modal's data
 * picks the paragraphs: Subscription gives the monthly one, BackRent the one-time one, and Both
 * gives the two together. The link back to the lease is there in each case, while the link to the
 * wizard needs both past months and a state of Subscription.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Lease } from '@app/features/leases/api/lease';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { CreditBureauWizardState } from '../api/credit-bureau';

interface EnabledReporting {
  /**
   * What was bought just now, not what the lease has in total.
   */
  state: CreditBureauWizardState;
  /**
   * Gives the text its name and address, and its id goes into both links.
   */
  lease: Lease;
  /** There are past months. */
  haveBackRent: boolean;
}

@Component({
  selector: 'credit-bureau-wizard-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-title i18n>Well done!</well-done-title>
      <well-done-description data-test="description">
        @if (data.state !== State.Subscription) {
          <ng-container i18n
            >You have enabled one-time historical reporting of your rent payments for the <b>Lease #{{ data.lease.name }}</b> at
            <b>{{ data.lease.property?.address1 }}</b>.</ng-container
          >&ngsp;
        }
        @if (data.state !== State.BackRent) {
          <ng-container i18n
            >You have enabled monthly reporting of your ongoing recurring rent payments for the <b>Lease #{{ data.lease.name }}</b> at
            <b>{{ data.lease.property?.address1 }}</b>.</ng-container
          >
        }
      </well-done-description>
      <well-done-actions>
        <a data-test="back-to-lease" i18n modalClose wellDoneLink [routerLink]="leaseLink">Back to lease</a>
        @if (data.haveBackRent && data.state === State.Subscription) {
          <a data-test="historical-reporting" i18n modalClose wellDoneLink [routerLink]="wizardLink">Enable historical reporting</a>
        }
      </well-done-actions>
    </well-done-modal>
  `,
})
export class CreditBureauWizardWellDoneModalComponent extends ModalBase<EnabledReporting> {
  protected readonly State = CreditBureauWizardState;
  /**
   * Has to stand above the two links, because field initialisers run from top to bottom and both
   * links read the lease id from here.
   */
  protected readonly data = this.modalRef.data;
  protected readonly leaseLink = RentalRoute.View(this.data.lease.id);
  /**
   * Leads back into the wizard with this lease's id in the address, where a subscriber is offered
   * the past months alone.
   */
  protected readonly wizardLink = RentalRoute.ViewCreditBureauWizard(this.data.lease.id);
}

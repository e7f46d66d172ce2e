/*
 * Confirms that agreements went out, worded as an invitation to sign if at least one tenant has
 * to, and otherwise as plain sharing.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';

/**
 * Just the part of a lease that the texts need, so the caller can pass the choice made in the form
 * rather than the lease as it was loaded.
 */
export interface SentLeaseAgreements {
  name: string;
  property?: { name: string } | null;
  roommates: readonly { is_signature_required: boolean }[];
}

/** The tenants have got the agreements. */
@Component({
  selector: 'lease-agreement-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description">
        @if (isSigned) {
          <ng-container i18n
            >You have sent an invitation to sign the lease agreement(s) to your tenant(s) for Lease <b>#{{ lease.name }}</b> at
            <b>{{ lease.property?.name }}.</b></ng-container
          >
        } @else {
          <ng-container i18n
            >You have just shared the agreement(s) to your tenant(s) for Lease <b>#{{ lease.name }}</b> at
            <b>{{ lease.property?.name }}.</b></ng-container
          >
        }
      </well-done-description>
    </well-done-modal>
  `,
})
export class LeaseAgreementWellDoneModalComponent extends ModalBase<SentLeaseAgreements> {
  /**
   * Has to stand before the next field, which reads it while the component is being built.
   */
  protected readonly lease = this.modalRef.data;
  /**
   * One signer is enough for the wording of an invitation, even if the other tenants merely read.
   */
  protected readonly isSigned = this.lease.roommates.some(({ is_signature_required }) => is_signature_required);
}

/*
 * Confirms to the landlord that insurance has been requested, naming the tenants, the lease and
 * the property. It reads its data once when created and asks for nothing, so it has no result of
 * its own.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MediaService } from '@app/ui/services/viewport/media.service';

/**
 * Just what the sentence prints, so that a caller need not have a whole lease at hand.
 */
export interface RequestedInsurance {
  name: string;
  property: { name: string | null };
  roommates: { contact: { name: string } }[];
}

@Component({
  selector: 'lease-insurance-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PropertyNamePipe, WellDoneModule],
  template: `
    <well-done-modal size="md">
      <well-done-description data-test="description" i18n
        >You requested a Renters Insurance from <b>{{ names }}</b> for <b>Lease #{{ lease.name }}</b> at
        <b>{{ lease.property | propertyName }}.</b></well-done-description
      >
      @if (isMobile()) {
        <button i18n modalClose type="button" wellDoneAction>Back to lease</button>
      }
    </well-done-modal>
  `,
})
export class LeaseInsuranceWellDoneModalComponent extends ModalBase<RequestedInsurance> {
  protected readonly lease = this.modalRef.data;
  /**
   * Names everybody in the given list without looking at any flag, so the caller has to pass just
   * the tenants who were asked.
   */
  protected readonly names = this.lease.roommates.map(({ contact }) => contact.name).join(', ');
  /**
   * Kept as a signal and called in the template, so the button follows the size of the screen.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
}

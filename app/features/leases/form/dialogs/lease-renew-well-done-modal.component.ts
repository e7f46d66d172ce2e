/*
 * Confirms a finished renewal, naming the property and the new lease, and tells the user that the
 * old lease needs no further work. It takes the lease as data and sends nothing.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import type { ActivatedLease } from '../../api/lease-write';

/** What happens by itself from now on. */
@Component({
  selector: 'lease-renew-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyNamePipe, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n
        >You have renewed the lease for <b>{{ lease.property | propertyName: lease.property_unit.name }}.</b> The new one is Lease
        <b>#{{ lease.name }}</b
        >. You needn't end the old one, and its deposits go over to the new one.</well-done-description
      >
    </well-done-modal>
  `,
})
export class LeaseRenewWellDoneModalComponent extends ModalBase<ActivatedLease> {
  /**
   * The new lease, not the one it replaces: the template prints its `name` as the new number.
   */
  protected readonly lease = this.modalRef.data;
}

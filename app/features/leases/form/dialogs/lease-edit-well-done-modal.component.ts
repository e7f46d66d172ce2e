/*
 * Tells the user that a lease has been edited and warns that existing agreements stay as they
 * were. The dialog takes the activated lease as its data and shows its name and its property with
 * the unit; it makes no request of its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import type { ActivatedLease } from '../../api/lease-write';

@Component({
  selector: 'lease-edit-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ExplanationMessageDescriptionDirective, PropertyNamePipe, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n
        >You have edited the Lease <b>#{{ lease.name }}</b> for
        <b>{{ lease.property | propertyName: lease.property_unit.name }}.</b></well-done-description
      >
      <explanation-message type="question">
        <explanation-message-description i18n>
          Edits to the lease will not automatically update existing agreements. Please remember to update the lease agreement if necessary
          and request a re-signing.
        </explanation-message-description>
      </explanation-message>
    </well-done-modal>
  `,
  styles: `
    explanation-message {
      margin-top: var(--space-4);
      text-align: start;
    }
  `,
})
export class LeaseEditWellDoneModalComponent extends ModalBase<ActivatedLease> {
  /**
   * Taken once when the dialog is created, so the template shows the lease that was handed over.
   * `property_unit` has to be filled in it, because the template reads its `name` without a null
   * check.
   */
  protected readonly lease = this.modalRef.data;
}

/*
 * Asks for the details of one existing person together with two documents, and sends everything in
 * a single request. The form is built from the owner given at opening, and its nested
 * `verification` group feeds the two document blocks, whose names are the dotted paths of their
 * groups. On submit `save` passes the entry through `demandEntry` first and calls the API after
 * that; the form's `sent` output then closes the modal with the outcome.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { StripeConnectPerson } from '../../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../../api/stripe-connect-account.api';
import { demandEntry } from '../documents/demand-entry';
import { DocumentFieldsComponent } from '../documents/document-fields.component';
import { PersonFieldsComponent } from './person-fields.component';
import { verifyOwnerForm } from './verify-owner.form';

/** What the provider still wants to know of somebody, with the documents that prove it. */
@Component({
  selector: 'stripe-connect-account-verify-owner-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentFieldsComponent, ModalModule, PersonFieldsComponent, PicklineFormsModule],
  template: `
    <form modal [edits]="owner" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Verify {{ owner.first_name }} {{ owner.last_name }}</modal-title>
      <modal-body>
        @let documents = form.controls.verification.controls;
        <person-fields [form]="form" />
        <h3 i18n>Documents</h3>
        <document-fields i18n name="verification.document" [document]="documents.document">
          Proof of identity: a passport, a driver's license or another ID with a photo.
        </document-fields>
        <document-fields i18n name="verification.additional_document" [document]="documents.additional_document">
          Proof of address: a utility bill or a bank statement with the name and the home address.
        </document-fields>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="submit" i18n type="submit">Submit</button>
      </modal-footer>
    </form>
  `,
  styles: `
    modal-body {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class StripeConnectAccountVerifyOwnerModalComponent extends ModalBase<
  { entityId: string; owner: StripeConnectPerson },
  StripeConnectPerson
> {
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);

  /**
   * Set before `form`, which is built from it. The title and `save` read it too, so the person
   * stays the same for as long as the modal is open.
   */
  protected readonly owner = this.modalRef.data.owner;
  protected readonly form = verifyOwnerForm(this.owner);
  /**
   * Being async, it turns an exception from `demandEntry` into a rejected promise, so the form
   * meets it in the same way as a failed request.
   */
  protected readonly save = async (entered: Entered<typeof this.form>): Promise<StripeConnectPerson> => {
    // Its result is not used, so throwing is the one way it can keep the request from going out.
    // It has to stay ahead of the API call for that.
    demandEntry(entered);
    return this.stripeConnectAccountApi.verifyOwner(this.modalRef.data.entityId, this.owner.id, entered);
  };
}

/*
 * One modal with one form does three jobs: it adds an owner, edits an owner or adds a
 * representative. The data given at opening decides which, and with it the title, the button text
 * and the request. On submit the form calls `save` with what was entered, and its `sent` output
 * then closes the modal with the outcome, which is the result the opener gets.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { StripeConnectPerson } from '../../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../../api/stripe-connect-account.api';
import { StripeConnectWizardBusinessApi } from '../../api/stripe-connect-wizard-business.api';
import { PersonFieldsComponent } from './person-fields.component';
import { personForm } from './person.form';

export interface OwnerModalData {
  entityId: string;
  /**
   * May be left out, which counts as false.
   */
  isRepresentative?: boolean;
  /** To edit. */
  owner?: StripeConnectPerson;
}

/** Somebody who owns or runs a company. */
@Component({
  selector: 'stripe-connect-account-owner-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PersonFieldsComponent, PicklineFormsModule],
  template: `
    <form modal [edits]="data.owner" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ title }}</modal-title>
      <modal-body><person-fields [form]="form" /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" type="submit">{{ submitText }}</button>
      </modal-footer>
    </form>
  `,
})
export class StripeConnectAccountOwnerModalComponent extends ModalBase<OwnerModalData, StripeConnectPerson> {
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly stripeConnectWizardBusinessApi = inject(StripeConnectWizardBusinessApi);

  /**
   * Has to stay above the fields that follow: class fields are set up in order, and the form and
   * both texts read it.
   */
  protected readonly data = this.modalRef.data;
  protected readonly form = personForm(this.data.owner, this.data.isRepresentative);
  protected readonly submitText = this.data.owner ? $localize`Update` : $localize`Save`;
  /**
   * Tests the same conditions in the same order as `save`, so that the title names the request
   * that will go out.
   */
  protected readonly title = this.data.isRepresentative
    ? $localize`Add representative`
    : this.data.owner
      ? $localize`Edit owner`
      : $localize`Add owner`;

  /**
   * An arrow function, because the template passes it on as a value and it still needs `this` when
   * the form calls it.
   */
  protected readonly save = (entered: Entered<typeof this.form>): Promise<StripeConnectPerson> => {
    const { entityId, isRepresentative, owner } = this.data;
    // Comes before the test for `owner`: if both are set, the entry goes out as a new
    // representative and the owner's id is not used.
    if (isRepresentative) return this.stripeConnectWizardBusinessApi.addRepresentative(entityId, entered);
    if (owner) return this.stripeConnectAccountApi.updateOwner(entityId, owner.id, entered);
    return this.stripeConnectAccountApi.addOwner(entityId, entered);
  };
}

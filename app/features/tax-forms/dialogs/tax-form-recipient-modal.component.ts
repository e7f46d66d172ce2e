/*
 * Asks for the tax identity and address of one recipient in a modal. The recipient arrives as the
 * modal's data and fills the form; when that is submitted, `save` sends the entries to the API and
 * merges the answer into the recipient. The merged recipient then closes the modal as its result,
 * so the caller can put it in place of the old one without loading the list again.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ownerFormLimits } from '@app/features/contacts/contact/api/contact-form-limits';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { TaxFormRecipient } from '../api/tax-form';
import { TaxFormApi } from '../api/tax-form.api';
import { taxIdentityGroup } from '../shared/tax-identity.form';
import { TaxIdentityComponent } from '../shared/tax-identity.component';

const { maxLength, minLength, required } = Validators;
/**
 * `zip` is a pair of shortest and longest length, while `city` and `state` are plain maxima.
 */
const { city, state, zip } = ownerFormLimits.address;

/** What the tax office has to know of somebody. It stays with the contact. */
@Component({
  selector: 'tax-form-recipient-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, TaxIdentityComponent],
  template: `
    <form edits modal data-test="tax-form-recipient" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ recipient.name }}</modal-title>
      <modal-body>
        <p i18n>We keep it with the contact, for the forms of the next years.</p>
        <tax-identity namePrefix="" [parentFormGroup]="form" />
        <geo-group-control fieldnameAddress="address1" [parentFormGroup]="form" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p,
    tax-identity {
      margin-bottom: var(--space-4);
    }
  `,
})
export class TaxFormRecipientModalComponent extends ModalBase<TaxFormRecipient, TaxFormRecipient> {
  private readonly taxFormApi = inject(TaxFormApi);

  /**
   * Has to stand before `form`: fields are initialised in order, and the form takes its first
   * values from here.
   */
  protected readonly recipient = this.modalRef.data;
  /**
   * `tax` has to keep its name, as `tax-identity` looks its group up under that name unless told
   * otherwise. `address1` is named once more in the template, for the address control.
   */
  protected readonly form = new FormGroup({
    tax: taxIdentityGroup(this.recipient.tax),
    address1: new FormControl(this.recipient.address1, [required, maxLength(255)]),
    city: new FormControl(this.recipient.city, [required, maxLength(city)]),
    state: new FormControl(this.recipient.state, [required, maxLength(state)]),
    zip: new FormControl(this.recipient.zip, [required, minLength(zip[0]), maxLength(zip[1])]),
    country: new FormControl(this.recipient.country, required),
  });
  /**
   * The order of the spreads matters: what the API answers wins over the old recipient, and what
   * it leaves out keeps its old value. An arrow function keeps `this`, since the template hands
   * `save` over without calling it.
   */
  protected readonly save = async (entered: Entered<typeof this.form>): Promise<TaxFormRecipient> => ({
    ...this.recipient,
    ...(await this.taxFormApi.updateRecipient({ id: this.recipient.id, ...entered })),
  });
}

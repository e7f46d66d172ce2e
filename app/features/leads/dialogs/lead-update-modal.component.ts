/*
 * Shows a small modal form for the contact details a lead still lacks. The lead arrives as the
 * data of the modal, and the fields below are worked out from it once, when the dialog opens.
 * Submitting runs save through the send input of the form, and whatever the form emits as sent
 * becomes the result that the modal closes with. Cancel closes it by way of modalClose, without a
 * request from here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import { Country } from '@app/core/model/country';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Lead } from '../api/lead';
import { LeadItemApi } from '../api/lead-item.api';
import { leadName } from '../api/lead-labels';

/** Asks for a way to send messages: as email, or as text messages within the USA. */
@Component({
  selector: 'lead-update-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Update contact details</modal-title>
      <modal-body>
        <p i18n>Add missing contact details to send a text message to {{ name }}. Available for the US phone numbers only.</p>
        @if (!hasEmail) {
          <pickline-input
            data-test="email"
            formControlName="email"
            i18n-label
            i18n-placeholder
            label="Email"
            placeholder="Please enter email"
            type="email"
            validationField
          />
        }
        @if (!hasPhone) {
          <pickline-phone
            data-test="phone"
            formControlName="phone"
            i18n-label
            label="Phone number"
            validationField
            [allowedCountry]="usa"
            [defaultCountry]="usa"
          />
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="!form.dirty">Update</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class LeadUpdateModalComponent extends ModalBase<Lead, Lead> {
  private readonly leadApi = inject(LeadItemApi);
  /**
   * Fields are initialised from top to bottom, so this has to stand above name, hasEmail, hasPhone
   * and form, which all read it.
   */
  private readonly lead = this.modalRef.data;

  protected readonly name = leadName(this.lead);
  protected readonly usa = Country.USA;
  /**
   * Judged by the lead and not by the form, so a field does not vanish while somebody types in it.
   * An empty string counts as missing, just as null does.
   */
  protected readonly hasEmail = !!this.lead.email;
  protected readonly hasPhone = !!this.lead.phone;
  /**
   * Both controls exist even if only one has an input on screen. The other keeps the value that
   * the lead came with and still counts towards the validity of the form.
   */
  protected readonly form = new FormGroup({
    email: new FormControl(this.lead.email, [Validators.email, Validators.maxLength(255)]),
    phone: new FormControl(this.lead.phone, FormValidators.phoneNumber()),
  });
  /**
   * An arrow function, because the template hands it over as a value and it still needs its own
   * "this" when the form calls it.
   */
  protected readonly save = (entered: Entered<typeof this.form>): Promise<Lead> =>
    this.leadApi.updateItem(this.lead.id, entered, inBackground());
}

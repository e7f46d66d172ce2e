/*
 * Shows one dialog for creating or editing an office, depending on whether the modal data holds an
 * item. A single form group covers the name, the address and two phone numbers, with the address
 * controls built by GeoAddressFormModel. On the way out, the data passes through save, which
 * completes the address before it calls the send function of the modal data. The dialog then
 * closes with true.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Written } from '@app/core/http/resource-api';
import { GeoAddressFormModel } from '@app/ui/forms/address/geo-address-form.model';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { WebsiteLocation, WebsiteLocationRecord } from '../../api/website';
import type { ItemForm } from './website-item-actions.service';

/**
 * Null stands for no number, be it a new office or one stored without it. Both phone fields follow
 * the same rule.
 */
const phone = (value?: string | null) => new FormControl(value ?? null, FormValidators.phoneNumber());

@Component({
  selector: 'website-location-form-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal [edits]="location" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>
        @if (location) {
          <ng-container i18n>Edit office location</ng-container>
        } @else {
          <ng-container i18n>Create a new office location</ng-container>
        }
      </modal-title>
      <modal-body>
        <pickline-input
          data-test="main-office"
          formControlName="name"
          i18n-label
          i18n-placeholder
          label="Office name"
          name="name"
          placeholder="Office name"
          validationField
        />
        <geo-group-control [parentFormGroup]="form" />
        <div class="grid-form">
          <pickline-phone
            class="g-col-md-12"
            data-test="contact-phone-first"
            formControlName="phone"
            i18n-label
            i18n-placeholder
            label="Contact phone"
            name="phone"
            placeholder="Contact phone"
            validationField
          />
          <pickline-phone
            class="g-col-md-12"
            data-test="contact-phone-second"
            formControlName="phone_2"
            i18n-label
            i18n-placeholder
            label="Contact phone 2"
            name="phone_2"
            placeholder="Contact phone"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
  styles: `
    .grid-form {
      margin-top: 18px;
    }
  `,
})
export class WebsiteLocationFormModalComponent extends ModalBase<ItemForm<WebsiteLocation, Written<WebsiteLocationRecord>>, true> {
  protected readonly location = this.modalRef.data.item;
  protected readonly submit = this.location ? $localize`Update` : $localize`Create`;
  /**
   * The name may stay empty, since minLength lets empty values pass; the list of offices then
   * shows a numbered name instead. A single letter is refused, and so are more than 100
   * characters.
   */
  protected readonly form = new FormGroup({
    name: new FormControl(this.location?.name ?? null, [Validators.minLength(2), Validators.maxLength(100)]),
    address: new GeoAddressFormModel(this.location?.address, true).formGroup,
    phone: phone(this.location?.phone),
    phone_2: phone(this.location?.phone_2),
  });

  /** The address as a whole: its fields belong together. */
  protected readonly save = (sent: Written<WebsiteLocationRecord>): Promise<void> => {
    // getRawValue includes disabled controls, so no address field gets lost here. Only
    // formatted_address is taken out, and the variable _text exists just for that.
    const { formatted_address: _text, ...address } = this.form.getRawValue().address;
    // The address is replaced only if it is among the data to send. If sent holds a phone and an
    // address with just a city, the phone stays as it is and the address gets all its fields. If
    // sent holds the phone alone, it goes on unchanged, without an address.
    return this.modalRef.data.send(sent.address ? { ...sent, address } : sent);
  };
}

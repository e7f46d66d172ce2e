/*
 * Shows one dialog for both creating and editing a contact person; whether the modal data holds an
 * item decides which. The form starts with the values of that item, or empty, and is handed the
 * send function that came with the data. Once the data is sent, the dialog closes with true. The
 * control names in the template have to match the keys of the form group.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Written } from '@app/core/http/resource-api';
import type { StoredFile } from '@app/core/model/stored-file';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import type { WebsiteContact, WebsiteContactRecord } from '../../api/website';
import type { ItemForm } from './website-item-actions.service';

/**
 * Both names are required and have 2 to 100 characters: "A" is refused, "Al" is accepted, 101
 * characters are refused. An undefined value, as for a new contact, becomes an empty string, and a
 * reset goes back to the starting value instead of null.
 */
const name = (value = '') =>
  new FormControl(value, { nonNullable: true, validators: [Validators.required, Validators.minLength(2), Validators.maxLength(100)] });

@Component({
  selector: 'website-contact-form-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UploadAvatarComponent],
  template: `
    <form modal [edits]="contact" [formGroup]="form" [send]="send" (sent)="modalRef.close(true)">
      <modal-title>
        @if (contact) {
          <ng-container i18n>Edit contact person</ng-container>
        } @else {
          <ng-container i18n>Create a new contact person</ng-container>
        }
      </modal-title>
      <modal-body>
        <div class="columns">
          <upload-avatar
            data-test="upload-image"
            formControlName="avatar"
            name="avatar"
            validationField
            [imageSize]="ImageSize.Preview"
            [imageType]="ImageType.AgentAva"
            [previewSize]="ImageSize.Preview"
          />
          <div>
            <pickline-input
              data-test="first-name"
              formControlName="first_name"
              i18n-label
              i18n-placeholder
              label="First name"
              name="first_name"
              placeholder="First name"
              validationField
            />
            <pickline-input
              data-test="last-name"
              formControlName="last_name"
              i18n-label
              i18n-placeholder
              label="Last name"
              name="last_name"
              placeholder="Last name"
              validationField
            />
            <pickline-phone
              data-test="phone"
              formControlName="phone"
              i18n-label
              i18n-placeholder
              label="Phone number"
              name="phone"
              placeholder="Phone number"
              validationField
            />
          </div>
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
  styles: `
    .columns {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: var(--space-5);
    }

    @media (max-width: 575.98px) {
      .columns {
        grid-template-columns: minmax(0, 1fr);
      }
    }
  `,
})
export class WebsiteContactFormModalComponent extends ModalBase<ItemForm<WebsiteContact, Written<WebsiteContactRecord>>, true> {
  /**
   * A template sees only the members of its class, so the imported values are repeated as fields.
   */
  protected readonly ImageSize = ImageSize;
  protected readonly ImageType = ImageType;
  /**
   * Undefined when a contact is created. It has to stay above submit and form, which read it while
   * the fields are set from top to bottom.
   */
  protected readonly contact = this.modalRef.data.item;
  /**
   * The caller has already bound the id of the contact into this function, which is why the form
   * has no control for an id.
   */
  protected readonly send = this.modalRef.data.send;
  protected readonly submit = this.contact ? $localize`Update` : $localize`Create`;
  /**
   * Phone and avatar start as null if the contact has none, and neither gets the required
   * validator. The cast widens the avatar's type, so that the control accepts any stored file or
   * null.
   */
  protected readonly form = new FormGroup({
    first_name: name(this.contact?.first_name),
    last_name: name(this.contact?.last_name),
    phone: new FormControl(this.contact?.phone ?? null, FormValidators.phoneNumber()),
    avatar: new FormControl((this.contact?.avatar ?? null) as StoredFile | null),
  });
}

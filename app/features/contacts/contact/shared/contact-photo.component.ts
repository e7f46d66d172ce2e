/*
 * Binds an avatar upload to a control that the host owns, and passes on the image type and a fixed
 * list of sizes.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImageSize } from '@app/ui/services/media/image-size';
import type { ImageType } from '@app/ui/services/media/image-type';

/** Beside the form of a contact: `<contact-photo formPhoto [control]="form.controls.avatar" [imageType]="photo" />`. */
@Component({
  selector: 'contact-photo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadAvatarComponent],
  template: `
    <upload-avatar
      data-test="files-uploader-block"
      i18n-label
      label="Profile photo"
      name="avatar"
      validationField
      [cropSiblings]="sizes"
      [formControl]="control()"
      [imageType]="imageType()"
    />
  `,
})
export class ContactPhotoComponent {
  /**
   * Bound directly, without a group around it, so the upload writes into the control of the host
   * and the photo becomes part of the value of that form.
   */
  readonly control = input.required<FormControl>();
  readonly imageType = input.required<ImageType>();

  /**
   * A template cannot reach an imported enum, so the list has to be a member of the class.
   */
  protected readonly sizes = [ImageSize.Tiny, ImageSize.Size_150x150, ImageSize.Size_70x70];
}

/*
 * Lets a service pro upload and crop the picture at the top of the public page. The upload field
 * writes a stored file into the one control of the form, and the inherited stored and save connect
 * that control with the profile. Size and type are fixed for this use and handed to the upload
 * field by the template.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { BusinessProfileSection } from './business-profile-section';

@Component({
  selector: 'business-profile-cover-photo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsItemComponent, PicklineFormsModule, SettingsFormComponent, SettingsModule, UploadImageComponent],
  template: `
    <account-settings-item
      data-test="cover-photo"
      description="The picture at the top of your public page."
      i18n-description
      i18n-label
      icon="ri-image-2-line"
      label="Cover photo"
    >
      <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()">
        <settings-fieldset-title data-test="cover-photo-title" i18n>Cover photo</settings-fieldset-title>
        <settings-fieldset-description i18n>The picture at the top of your public page.</settings-fieldset-description>
        <upload-image
          cropEnable
          data-test="cover-photo"
          formControlName="avatar"
          i18n-label
          label="Cover photo"
          name="avatar"
          validationField
          [imageSize]="size"
          [imageType]="type"
          [previewSize]="size"
        />
      </form>
    </account-settings-item>
  `,
  styles: `
    :host {
      padding: 0;
    }

    upload-image {
      max-width: 420px;
    }
  `,
})
export class BusinessProfileCoverPhotoComponent extends BusinessProfileSection {
  /**
   * Used for both the image and its preview, so the two stay alike. The template can reach only
   * members of the class, hence a field for an enum value.
   */
  protected readonly size = ImageSize.Crop;
  protected readonly type = ImageType.BusinessProfileCover;
  /**
   * The control is called avatar because that is the profile key it is read from and saved under,
   * though the label says cover photo. Null means no picture. The type is spelled out since a bare
   * null would give a control that accepts nothing else.
   */
  protected readonly form = new FormGroup({ avatar: new FormControl<StoredFile | null>(null) });
}

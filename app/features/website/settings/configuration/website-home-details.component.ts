/*
 * Lets the landlord edit the title, description and logo of the site's home page. The class adds
 * just the form; right, save and stored, which the template hands to the settings form, come from
 * WebsiteSettingsSection. The control names are the same as the keys of the website record, and
 * they are repeated in the template, so renaming one means changing it in each of these places.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { DESCRIPTION_MAX, TITLE_MAX } from '../../api/website-terms';
import { WebsiteSettingsSection } from '../website-settings-section';

/** What the landlord says of themselves. */
@Component({
  selector: 'website-home-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule, UploadImageComponent, VellumEditorComponent],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="home-details-title" i18n>Home page details</settings-fieldset-title>
      <settings-fieldset-description data-test="home-details-description" i18n>
        To make your website more personalized and let your renters know more about you. Add welcome words or the motto of your company,
        some description of the services you provide, and a logo photo.
      </settings-fieldset-description>
      <pickline-input
        data-test="home-website-title"
        formControlName="title"
        i18n-label
        i18n-placeholder
        label="Website Title"
        name="title"
        placeholder="Add the title here"
        validationField
      />
      <vellum-editor
        data-test="home-website-description"
        formControlName="description"
        i18n-label
        i18n-placeholder
        label="Website description"
        name="description"
        placeholder="Add the website description here"
        type="light"
        validationField
      />
      <upload-image
        class="logo"
        cropEnable
        data-test="website-logo-photo-text"
        formControlName="logo"
        i18n-label
        label="Website logo photo"
        name="logo"
        validationField
        [imageSize]="ImageSize.Preview"
        [imageType]="ImageType.PublicSiteLogo"
      />
    </form>
  `,
  styles: `
    .logo {
      max-width: 160px;
    }
  `,
})
export class WebsiteHomeDetailsComponent extends WebsiteSettingsSection {
  /**
   * Here and below, the enums are put on the instance because the template cannot reach imports by
   * itself.
   */
  protected readonly ImageSize = ImageSize;
  protected readonly ImageType = ImageType;
  /**
   * Each control starts as null, which the record also allows for these three. A title of 100
   * characters passes and one of 101 fails, while null passes as nothing entered. The description
   * has a rich text validator because its value carries markup: Validators.maxLength would count
   * that too, so a bold word of 4 letters, with 3 characters of tag before and 4 after, would make
   * 11.
   */
  protected readonly form = new FormGroup({
    title: new FormControl<string | null>(null, Validators.maxLength(TITLE_MAX)),
    description: new FormControl<string | null>(null, RichTextValidators.maxCharacters(DESCRIPTION_MAX)),
    logo: new FormControl<StoredFile | null>(null),
  });
}

/*
 * Lets the landlord pick the site's colour, its cover photo and its gallery, all in one form. The
 * colours come from websiteThemes and are joined with translated names when the module is
 * evaluated; the chosen key, not the colour value, is what the form holds. As in the other
 * sections, right, save and stored come from WebsiteSettingsSection, and the control names match
 * the keys of the website record.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { UploadGalleryComponent } from '@app/ui/files/gallery/upload-gallery.component';
import { ControlRadioColorComponent } from '@app/ui/forms/choices/control-radio-color.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { GALLERY_MAX, type WebsiteTheme, websiteThemes } from '../../api/website-terms';
import { WebsiteSettingsSection } from '../website-settings-section';

/**
 * Typed as a full Record, so a theme added to websiteThemes without a name here does not compile.
 */
const names: Record<WebsiteTheme, string> = {
  green: $localize`Green`,
  teal: $localize`Teal`,
  blue: $localize`Blue`,
  violet: $localize`Violet`,
  red: $localize`Red`,
  amber: $localize`Amber`,
  slate: $localize`Slate`,
};

/**
 * Object.keys is typed as plain strings, hence the cast. It keeps the order in which websiteThemes
 * lists its keys, so that order is also the order of the choices on the page. The first entry
 * comes out as key green, color #2d782d and the translated name Green.
 */
const themes = (Object.keys(websiteThemes) as WebsiteTheme[]).map((key) => ({ key, color: websiteThemes[key], name: names[key] }));

/** Colour and pictures. */
@Component({
  selector: 'website-style-media',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioColorComponent,
    ControlRadioGroupComponent,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    UploadGalleryComponent,
    UploadImageComponent,
  ],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="style-media-title" i18n>Style and media</settings-fieldset-title>
      <settings-fieldset-description data-test="style-media-description" i18n>
        Add style to your website to represent your individuality or company the best. Choose one of the available color themes for the
        website, you will be able to change it at any time. Add some photos to the homepage gallery and a cover photo to make your business
        stand out and look more professional.
      </settings-fieldset-description>
      <div class="fields">
        <div>
          <span class="pkl-label" i18n id="website-theme">Website color scheme</span>
          <control-radio-group
            aria-labelledby="website-theme"
            class="radio-group-color"
            formControlName="theme"
            name="theme"
            validationField
          >
            @for (theme of themes; track theme.key) {
              <control-radio-color [color]="theme.color" [key]="theme.key">{{ theme.name }}</control-radio-color>
            }
          </control-radio-group>
        </div>
        <upload-image
          data-test="cover"
          formControlName="cover"
          i18n-label
          label="Homepage cover photo"
          name="cover"
          validationField
          [imageSize]="ImageSize.Gallery"
          [imageType]="ImageType.PublicSiteCover"
          [previewSize]="ImageSize.Gallery"
        />
        <upload-gallery
          addText="Add photos"
          data-test="gallery"
          formControlName="gallery"
          i18n-addText
          i18n-label
          label="Homepage gallery"
          name="gallery"
          removesOnSave
          validationField
          [columns]="isMobile() ? 3 : 5"
          [fileType]="ImageType.PublicSiteGallery"
          [maxCount]="limit"
        />
      </div>
    </form>
  `,
  styles: `
    .fields {
      display: grid;
      gap: var(--space-5);
    }

    upload-image {
      max-width: 420px;
    }
  `,
})
export class WebsiteStyleMediaComponent extends WebsiteSettingsSection {
  protected readonly ImageSize = ImageSize;
  protected readonly ImageType = ImageType;
  /**
   * Decides the columns of the gallery, 3 on mobile and 5 elsewhere: a full gallery of 20 pictures
   * takes 4 rows of 5, or 7 rows of 3 with two in the last.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Given to the gallery field as its maxCount; the form control below has no validator for the
   * number of pictures.
   */
  protected readonly limit = GALLERY_MAX;
  /**
   * Shared by all instances of the component, as it is the module's own array; it should not be
   * changed in place.
   */
  protected readonly themes = themes;
  /**
   * Theme and gallery are nonNullable, so a reset without values brings back green and an empty
   * list, as the record has no null for either. The cover may be null, which means that there is
   * none. The type argument on theme limits the control to the known keys, where inference from
   * the initial value alone would allow other strings.
   */
  protected readonly form = new FormGroup({
    theme: new FormControl<WebsiteTheme>('green', { nonNullable: true }),
    cover: new FormControl<StoredFile | null>(null),
    gallery: new FormControl<StoredFile[]>([], { nonNullable: true }),
  });
}

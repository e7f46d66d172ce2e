/*
 * Binds the cover photo and the gallery of a listing to the `avatar` and `gallery` controls of the
 * form group it is given. The two upload fields write to the controls, and storing the result is
 * left to whoever owns the form. The number of gallery columns follows the viewport, from five
 * down to three on mobile.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { UploadGalleryComponent } from '@app/ui/files/gallery/upload-gallery.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ListingForm } from './listing-form';

/** The most that a gallery holds. */
const LIMIT = 25;

/**
 * The cover has no button to remove it, in keeping with `photosForm`, where it is required. With
 * `removesOnSave`, a photo deleted from the gallery is kept until the form is saved, so cancelling
 * the dialog loses nothing.
 */
@Component({
  selector: 'listing-property-photos-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadGalleryComponent, UploadImageComponent],
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <upload-image
        data-test="listing-cover-photo"
        formControlName="avatar"
        i18n-label
        label="Listing cover photo"
        name="avatar"
        validationField
        [imageSize]="ImageSize.Gallery"
        [imageType]="ImageType.ListingCover"
        [isRemoveVisible]="false"
        [previewSize]="ImageSize.Gallery"
      />
      <upload-gallery
        addText="Add photos"
        data-test="listing-gallery"
        formControlName="gallery"
        i18n-addText
        i18n-label
        label="Gallery"
        name="gallery"
        removesOnSave
        validationField
        [columns]="isMobile() ? 3 : 5"
        [fileType]="ImageType.ListingGallery"
        [maxCount]="limit"
      />
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }

    upload-image {
      max-width: 420px;
    }
  `,
})
export class ListingPropertyPhotosFormComponent extends ListingForm {
  /**
   * Templates see just the members of their class, so the imported names are repeated here and
   * below.
   */
  protected readonly ImageSize = ImageSize;
  protected readonly ImageType = ImageType;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly limit = LIMIT;
}

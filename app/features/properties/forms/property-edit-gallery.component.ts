/*
 * Shows the fields for the main picture and the gallery of a form group that comes from outside.
 * They bind by control name through the container, so edits go straight into the parent's form and
 * the component holds no values itself. Both controls therefore have to be in the group before the
 * template renders.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { UploadGalleryComponent } from '@app/ui/files/gallery/upload-gallery.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** The pictures of a property or a unit. */
@Component({
  selector: 'property-edit-gallery',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadGalleryComponent, UploadImageComponent],
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <upload-image
        cropEnable
        formControlName="avatar"
        i18n-label
        label="Main picture"
        name="avatar"
        validationField
        [cropSiblings]="sizes"
        [imageType]="avatarType()"
      />
      <upload-gallery
        formControlName="gallery"
        i18n-label
        label="Gallery"
        name="gallery"
        validationField
        [columns]="isMobile() ? 3 : 4"
        [fileType]="galleryType()"
      />
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    @media (max-width: 991.98px) {
      :host {
        grid-template-columns: repeat(2, minmax(0, 240px));
      }
    }
  `,
})
export class PropertyEditGalleryComponent {
  /** With `avatar` and `gallery`. */
  readonly parentFormGroup = input.required<FormGroup>();
  /**
   * Unset, the picture counts as a property's; a form for a unit has to pass its own type.
   */
  readonly avatarType = input(ImageType.PropertyAva);
  /**
   * Set apart from avatarType, so a unit's form has to pass both.
   */
  readonly galleryType = input(ImageType.PropertyImg);

  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * One array for the life of the component, so the crop input gets no new value on later checks.
   */
  protected readonly sizes = [ImageSize.Tiny, ImageSize.Size_220x220];
}

/*
 * Keeps one picture as the value and lets the user replace, crop or delete it. An upload comes in
 * through take, a crop through cut and a deletion through remove, and all three end in change,
 * which updates the value and tells the form. The computed signals decide from the value, the
 * inputs and the disabled state which picture and which buttons are offered.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { BtnIconDefaultDirective } from '../../buttons/btn-icon-default.directive';
import { ImageLazyComponent } from '../../display/avatar/image-lazy.component';
import { ProgressLineComponent } from '../../display/small/progress-line.component';
import { provideControl } from '../../forms/controls/kit-control-base';
import { FileUrlService } from '../../services/media/file-url.service';
import { FileService } from '../../services/media/file.service';
import { ImageSize } from '../../services/media/image-size';
import type { ImageType } from '../../services/media/image-type';
import { isWidePicture } from '../../services/media/is-wide-picture';
import { CropActionService } from '../crop/crop-action.service';
import { DELETE_TITLE, FileDeleteActionService } from '../list/file-delete-action.service';
import { UploadZoneComponent } from './upload-zone.component';
import { UploaderBase } from './uploader-base';

/** A field for a picture that stands for something. */
@Component({
  selector: 'upload-image',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDefaultDirective, ImageLazyComponent, ProgressLineComponent, UploadZoneComponent],
  providers: [provideControl(() => UploadImageComponent)],
  host: { class: 'm-avatar', '[class]': 'setClass()', '[class.required]': 'required' },
  templateUrl: './upload-image.component.html',
  styleUrl: './upload-image.component.css',
})
export class UploadImageComponent extends UploaderBase<StoredFile> {
  readonly imageType = input.required<ImageType>();
  /**
   * The same signal under the name the base class reads, so both change together. It has to stand
   * below imageType, as fields are initialised in order.
   */
  readonly fileType = this.imageType;
  readonly label = input('');
  readonly setClass = input('');
  readonly imageSize = input(ImageSize.Preview);
  readonly previewSize = input(ImageSize.Tiny);
  readonly cropEnable = input(false, { transform: booleanAttribute });
  readonly cropSiblings = input<readonly ImageSize[]>([ImageSize.Tiny, ImageSize.Size_150x150]);
  readonly isRemoveVisible = input(true, { transform: booleanAttribute });

  private readonly cropActionService = inject(CropActionService);
  private readonly fileDeleteActionService = inject(FileDeleteActionService);
  private readonly fileService = inject(FileService);
  private readonly fileUrlService = inject(FileUrlService);

  protected readonly ratio = computed(() => (isWidePicture(this.imageType()) ? '3 / 2' : '1'));
  /**
   * Cropping must be asked for by the input, and is not offered while the field is disabled or
   * where the mobile upload service is available.
   */
  protected readonly mayCrop = computed(() => this.cropEnable() && !this.isDisabled() && !this.uploadMobileService.isAvailable);
  /**
   * The input and the disabled state are checked first; the file service is asked about the
   * current value only when both allow removal.
   */
  protected readonly mayRemove = computed(
    () => this.isRemoveVisible() && !this.isDisabled() && this.fileService.getCanRemove(this.value()),
  );
  protected readonly preview = computed(() =>
    this.fileUrlService.getPreview(this.value(), { type: this.imageType(), size: this.imageSize(), previewSize: this.previewSize() }),
  );

  protected take(file: StoredFile): void {
    this.change(file);
  }

  /**
   * Saves the crop as the new value. A falsy answer from the crop service leaves the value and the
   * form as they are.
   */
  protected async cut(image: StoredFile): Promise<void> {
    const options = { imageType: this.imageType(), imageSize: this.imageSize(), siblings: this.cropSiblings() };
    const cut = await this.cropActionService.crop({ image, options });
    // The crop's fields are spread last, so they win over those of the old record, and whatever
    // the crop does not mention is kept. A new object is made, which the value signal needs in
    // order to notice the change.
    if (cut) this.change({ ...image, ...cut });
  }

  /**
   * The value becomes null only after the delete service answers with a truthy result; otherwise
   * the picture stays.
   */
  protected async remove(image: StoredFile): Promise<void> {
    const question = $localize`Are you sure you would like to delete this file?`;
    if (await this.fileDeleteActionService.delete(this.uploader.id, image, question, DELETE_TITLE)) this.change(null);
  }
}

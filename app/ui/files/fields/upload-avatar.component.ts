/*
 * Lets a person choose, crop and remove one picture. A stored file reaches `take`, which either
 * accepts it at once or sends it through the crop step, and `change` then puts the result into the
 * field. Removal asks in a dialog first, and then leaves the deletion to a listener of `delete` or
 * asks the file API for it.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, EventEmitter, Output, computed, inject, input } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { MediaPickerSource } from '@app/core/mobile/media-picker-source';
import type { StoredFile } from '@app/core/model/stored-file';
import { FileApi } from '@app/features/documents/api/file.api';
import { firstValueFrom } from 'rxjs';
import { LinkDirective } from '../../buttons/link.directive';
import { ImageLazyComponent } from '../../display/avatar/image-lazy.component';
import { MenuModule } from '../../display/menu/menu.module';
import { ProgressLineComponent } from '../../display/small/progress-line.component';
import { provideControl } from '../../forms/controls/kit-control-base';
import { ModalService } from '../../modal/modal.service';
import { FileUrlService } from '../../services/media/file-url.service';
import { ImageSize } from '../../services/media/image-size';
import { ImageType } from '../../services/media/image-type';
import { CropActionService } from '../crop/crop-action.service';
import { FileSelectDirective } from '../engine/file-select.directive';
import { UploaderBase } from './uploader-base';

/** A field for the picture of a person, who chooses the part that is shown. */
@Component({
  selector: 'upload-avatar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FileSelectDirective, ImageLazyComponent, LinkDirective, MenuModule, NgTemplateOutlet, ProgressLineComponent],
  providers: [provideControl(() => UploadAvatarComponent)],
  templateUrl: './upload-avatar.component.html',
  styleUrl: './upload-avatar.component.css',
  host: { '[class.required]': 'required' },
})
export class UploadAvatarComponent extends UploaderBase<StoredFile> {
  readonly imageType = input(ImageType.AdminAva);
  /**
   * The same signal under a second name, so the file type follows the image type.
   */
  readonly fileType = this.imageType;
  readonly imageSize = input(ImageSize.Preview);
  readonly previewSize = input(ImageSize.Tiny);
  readonly label = input('');
  readonly cropSiblings = input<readonly ImageSize[]>([ImageSize.Tiny, ImageSize.Size_150x150]);
  /** For a screen that deletes the file by itself. Without a listener, the field does. */
  // eslint-disable-next-line @angular-eslint/prefer-output-emitter-ref -- the other kind doesn't know whether somebody listens
  @Output() readonly delete = new EventEmitter<StoredFile>();

  private readonly cropActionService = inject(CropActionService);
  private readonly fileApi = inject(FileApi);
  private readonly fileUrlService = inject(FileUrlService);
  private readonly modalService = inject(ModalService);

  protected readonly source = MediaPickerSource;
  /**
   * Needs both the app and an available picker. It is read once, when the field is created.
   */
  protected readonly hasCamera = !!window.isApp && !!window.mobile?.mediaPicker?.isAvailable;
  /**
   * Serves the delete dialog too, which gets the current preview as its data.
   */
  protected readonly preview = computed(() =>
    this.fileUrlService.getPreview(this.value(), { type: this.imageType(), size: this.imageSize(), previewSize: this.previewSize() }),
  );

  /**
   * Where the picture still has to be cut, the field keeps its former value until that is done.
   */
  protected async take(file: StoredFile): Promise<void> {
    // The phone's own picker has cut it already.
    if (this.hasCamera) this.change(file);
    else await this.cut(file);
  }

  protected async cut(image: StoredFile): Promise<void> {
    const options = { imageType: this.imageType(), imageSize: this.imageSize(), siblings: this.cropSiblings() };
    const cut = await this.cropActionService.crop({ image, options });
    // Without a result the former value stays. Otherwise the properties of the cut replace those
    // of the image, and the ones it doesn't name are kept.
    if (cut) this.change({ ...image, ...cut });
  }

  protected takePicture(source: MediaPickerSource): Promise<void> {
    // Asks for a fixed ratio of 1, a square, which is why `take` needs no further cut with the
    // phone's picker.
    return this.takeWithMediaSource(source, { cropRatio: 1, fixAspectRatio: true });
  }

  protected async remove(file: StoredFile): Promise<void> {
    // Imported on demand, so the dialog's code is loaded only when somebody wants to delete.
    const { UploadAvatarDeleteComponent } = await import('./upload-avatar-delete.component');
    // Waits for the dialog's result. `afterClosed$` must emit before it completes, as
    // `firstValueFrom` rejects otherwise.
    const isConfirmed = await firstValueFrom(this.modalService.open(UploadAvatarDeleteComponent, { data: this.preview() }).afterClosed$);
    if (!isConfirmed) return;
    // With a listener the field is emptied right after the event, without waiting for the
    // deletion. Without one, it is emptied once `remove` has succeeded.
    if (this.delete.observed) this.delete.emit(file);
    else if (!(await this.fileApi.remove(file).then(() => true, ignoreFailedRequest))) return;
    this.change(null);
  }
}

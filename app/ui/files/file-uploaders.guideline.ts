/*
 * Shows the upload fields together in one reactive form and keeps its value in session storage as
 * JSON. The constructor fills the form from that store, and save writes it back, so a reload
 * brings the saved records to the fields again. The controls hold the records themselves, either
 * one or null for a single file, or an array for several.
 */
import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { BtnDirective } from '../buttons/btn.directive';
import { FormFrameDirective } from '../forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '../forms/validation/validation-field.directive';
import { NotifyService } from '../notify/notify.service';
import { FileOther } from '../services/media/file-other';
import { ImageSize } from '../services/media/image-size';
import { ImageType } from '../services/media/image-type';
import { VideoType } from '../services/media/video-type';
import { StripeConnectUploadComponent, UploadBoxDescriptionDirective } from './document-box/stripe-connect-upload.component';
import { UploadAvatarComponent } from './fields/upload-avatar.component';
import { UploadButtonComponent } from './fields/upload-button.component';
import { UploadFileComponent } from './fields/upload-file.component';
import { UploadFilesComponent } from './fields/upload-files.component';
import { UploadImageComponent } from './fields/upload-image.component';
import { UploadLayoutGroupComponent, UploadLayoutGroupPlaceholderDirective } from './fields/upload-layout-group.component';
import { UploadLayoutComponent } from './fields/upload-layout.component';
import { UploadGalleryComponent } from './gallery/upload-gallery.component';
import { FilesComponent } from './list/files.component';
import { UploadFileListComponent } from './list/upload-file-list.component';
import { FileCountValidators } from './upload/file-count.validators';

/**
 * Reading and writing have to use the same key, or a saved form would not be found again.
 */
const KEPT = 'guideline-files';

/** The form's value is what its body sends: the records of the files, which the API host then keeps with the row. */
@Component({
  selector: 'guideline-file-uploaders',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AsyncPipe,
    BtnDirective,
    FilesComponent,
    FormFrameDirective,
    ReactiveFormsModule,
    StripeConnectUploadComponent,
    UploadAvatarComponent,
    UploadBoxDescriptionDirective,
    UploadButtonComponent,
    UploadFileComponent,
    UploadFileListComponent,
    UploadFilesComponent,
    UploadGalleryComponent,
    UploadImageComponent,
    UploadLayoutComponent,
    UploadLayoutGroupComponent,
    UploadLayoutGroupPlaceholderDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './file-uploaders.guideline.html',
  styles: `
    form {
      display: grid;
      gap: var(--space-5);
    }

    .examples {
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 260px), 1fr));

      > div {
        justify-items: stretch;
      }
    }

    .wide {
      width: 100%;
    }

    footer {
      display: flex;
      justify-content: flex-end;
      margin-top: var(--space-5);
    }
  `,
})
export default class FileUploadersGuideline {
  private readonly notifyService = inject(NotifyService);

  /**
   * Templates can reach only members of the class, so the imported enums are repeated as fields.
   */
  protected readonly FileOther = FileOther;
  protected readonly ImageSize = ImageSize;
  protected readonly ImageType = ImageType;
  protected readonly VideoType = VideoType;

  /**
   * Keyed by the name of the validation error, to give that error a text of its own.
   */
  protected readonly fewFiles = { minfiles: $localize`Add at least 2 files` };
  /**
   * Single fields start with null and those for several files with an empty array, which fits the
   * value each kind of field writes. The gallery and uploaded_files carry two validators: an empty
   * array fails required, and the minimum of 2 still turns down a list of one. The video,
   * documents and receipts may stay empty.
   */
  protected readonly form = new FormGroup({
    avatar: new FormControl<StoredFile | null>(null, Validators.required),
    new_avatar: new FormControl<StoredFile | null>(null, Validators.required),
    uploaded_file: new FormControl<StoredFile | null>(null, Validators.required),
    video: new FormControl<StoredFile | null>(null),
    documents: new FormControl<StoredFile[]>([]),
    receipts: new FormControl<StoredFile[]>([]),
    upload_gallery: new FormControl<StoredFile[]>([], [Validators.required, FileCountValidators.minFiles(2)]),
    uploaded_files: new FormControl<StoredFile[]>([], [Validators.required, FileCountValidators.minFiles(2)]),
  });

  constructor() {
    // Stands in for a record: what was saved is there again after a reload.
    this.form.patchValue(JSON.parse(sessionStorage.getItem(KEPT) ?? '{}'));
  }

  /**
   * An arrow function, so it keeps its this when handed over as a value.
   */
  protected readonly save = async (): Promise<void> => {
    // Comes before the notice: if storing throws, for example because the quota is exceeded, no
    // success is reported.
    sessionStorage.setItem(KEPT, JSON.stringify(this.form.value));
    this.notifyService.success($localize`The files have been saved`);
  };
}

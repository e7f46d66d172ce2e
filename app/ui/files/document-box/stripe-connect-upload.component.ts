/*
 * Collects documents in a box and tells the parent which file is the last in the queue. It makes
 * its own uploader once the inputs are known, and copies the uploader's queue into a signal for
 * the template. Sending is left to the form around it, which gets the plain file.
 */
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  type OnDestroy,
  type OnInit,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { FileExtensionPipe } from '../../services/media/file-extension.pipe';
import { FileDropDirective } from '../engine/file-drop.directive';
import { FileSelectDirective } from '../engine/file-select.directive';
import type { FileUploader } from '../engine/file-uploader';
import type { UploaderFileItem } from '../engine/uploader-file-item';
import {
  FileActionsDirective,
  FileBaseComponent,
  FileExtensionComponent,
  FileIconDirective,
  FileNameDirective,
  FileSizeComponent,
} from '../list/file-slots';
import { uploadInputId } from '../upload/upload-file.service';
import { DocumentUploadService } from './document-upload.service';
import { UploadDropzoneComponent } from './upload-dropzone.component';

/**
 * Has no behaviour; it only makes the selector known, so that a template can mark its description
 * with it.
 */
@Directive({ selector: 'upload-box-description, [uploadBoxDescription]' })
export class UploadBoxDescriptionDirective {}

/** Takes the documents that a payment provider asks for. They travel with the form, and not by themselves. */
@Component({
  selector: 'stripe-connect-upload',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    FileActionsDirective,
    FileBaseComponent,
    FileDropDirective,
    FileExtensionComponent,
    FileExtensionPipe,
    FileIconDirective,
    FileNameDirective,
    FileSelectDirective,
    FileSizeComponent,
    UploadDropzoneComponent,
  ],
  providers: [DocumentUploadService],
  templateUrl: './stripe-connect-upload.component.html',
  styleUrl: './stripe-connect-upload.component.css',
})
export class StripeConnectUploadComponent implements OnInit, OnDestroy {
  readonly allowedExt = input.required<readonly string[]>();
  /**
   * Read once at the start; the uploader keeps that limit.
   */
  readonly maxCount = input(1);
  readonly name = input('');
  /** The last one that was chosen; nothing once there is none. */
  readonly fileChange = output<File | null>();

  private readonly documentUploadService = inject(DocumentUploadService);

  /**
   * Set in ngOnInit, because a required input cannot be read in the constructor yet.
   */
  protected uploader!: FileUploader;
  protected inputId!: string;
  protected readonly files = signal<readonly UploaderFileItem[]>([]);
  protected readonly isHovered = signal(false);
  /**
   * Turns pdf and png into ".pdf,.png", the notation of a file input. Dropped files do not pass
   * through that input, so the uploader's filter checks the extension as well.
   */
  protected readonly accept = computed(() =>
    this.allowedExt()
      .map((extension) => `.${extension}`)
      .join(','),
  );

  ngOnInit(): void {
    const limit = this.maxCount();
    this.uploader = this.documentUploadService.createUploader({ allowedExt: this.allowedExt(), multiple: true, limit });
    this.inputId = uploadInputId(this.uploader.id);
    // The queue emits at once when it is subscribed to. It is empty then, as is the signal, so the
    // parent hears nothing at the start.
    this.uploader.queue$.subscribe((queue) => {
      // Has to come before the signal is set, which still holds the previous queue. With A and B
      // queued, removing B reports A, and removing A then reports null.
      if (queue.length !== this.files().length) this.fileChange.emit(queue.at(-1)?.element ?? null);
      this.files.set(queue);
    });
  }

  ngOnDestroy(): void {
    // Completed first, so that nothing destroy does to the queue reaches the parent any more.
    this.uploader.queue$.complete();
    this.uploader.destroy();
  }

  protected onFileRemoveClick(file: UploaderFileItem): void {
    file.remove();
  }
}

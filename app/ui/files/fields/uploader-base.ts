/*
 * Connects a form control with an uploader of its own. On init the uploader is created and its
 * queue is mirrored into a signal; each success goes to the subclass's take, which is expected to
 * store the result through change. An effect copies every new value into the uploads store under
 * the uploader's id, whether it came from the form or from an upload. Files enter by the browser's
 * input, by dropping or, in the phone apps, by a native action sheet. On destroy the subscription,
 * the uploader and the store entry are given up.
 */
import {
  DestroyRef,
  Directive,
  type OnDestroy,
  type OnInit,
  type Signal,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { MediaPickerSource } from '@app/core/mobile/media-picker-source';
import type { MobilePickerOptions } from '@app/core/mobile/mobile-bridge';
import type { StoredFile } from '@app/core/model/stored-file';
import { type Subscription, filter, firstValueFrom } from 'rxjs';
import { KitControlBase } from '../../forms/controls/kit-control-base';
import { FormFields } from '../../forms/frame/form-fields';
import { FileExtensionService } from '../../services/media/file-extension.service';
import type { FileUploader } from '../engine/file-uploader';
import { UploaderFileItem } from '../engine/uploader-file-item';
import { UploadFileService, uploadInputId } from '../upload/upload-file.service';
import { UploadMobileService } from '../upload/upload-mobile.service';
import type { UploadOptions } from '../upload/upload-options';
import { ClearUploadedFiles, SetUploadedFiles, UploadsStore } from '../upload/uploads.state';

/**
 * The values double as class names on the host of the fields that use them.
 */
export enum UploaderType {
  Small = 'small',
  Medium = 'medium',
  Big = 'big',
}

/** Whatever takes files: has an uploader of its own, and as its value what has arrived. */
@Directive({ host: { class: 'pkl-keystead' } })
export abstract class UploaderBase<Value extends StoredFile | readonly StoredFile[]>
  extends KitControlBase<Value>
  implements OnInit, OnDestroy
{
  /** An `ImageType`, a `VideoType` or a `FileOther`. */
  abstract readonly fileType: Signal<number>;
  readonly name = input('');
  readonly validate = input<UploadOptions['validate']>();
  readonly uploaderInit = output<FileUploader>();

  uploader!: FileUploader;
  readonly value = signal<Value | null>(null);
  /**
   * A subclass for several files overrides this; it decides what the native picker offers and how
   * many picked files are used.
   */
  readonly isMultiple: boolean = false;

  readonly queue = signal<readonly UploaderFileItem[]>([]);
  readonly acceptExtensions = computed(() => this.fileExtensionService.getAcceptExtensions(this.fileType()));

  protected readonly uploadMobileService = inject(UploadMobileService);
  private readonly uploadFileService = inject(UploadFileService);
  private readonly uploadsStore = inject(UploadsStore);
  private readonly fileExtensionService = inject(FileExtensionService);
  private subscription?: Subscription;
  private isChoosingFile = false;

  constructor() {
    super();
    // Only the value is tracked. Reading the file type inside untracked means that a change of
    // type alone does not write to the store again.
    effect(() => {
      const value = this.value();
      untracked(() => this.setInitialFiles(value, this.fileType()));
    });
    // Optional, so the field also works outside a form frame.
    const arrivals = inject(FormFields, { optional: true })?.arrivals;
    // Resolves as soon as every queued item is uploaded. An empty queue passes at once, since
    // every is true for no items; one item uploaded and one pending keeps it waiting. The uploader
    // is read when this is called, not in the constructor, where it does not exist yet.
    const arrive = () => firstValueFrom(this.uploader.queue$.pipe(filter((queue) => queue.every(({ isUploaded }) => isUploaded))));
    arrivals?.add(arrive);
    inject(DestroyRef).onDestroy(() => arrivals?.delete(arrive));
  }

  ngOnInit(): void {
    // The subclass's options are spread last, so they override the file type and the validation
    // given here. Inputs are set by now, which the required file type needs.
    this.uploader = this.uploadFileService.createUploader({
      fileType: this.fileType(),
      validate: this.validate(),
      ...this.uploadOptions(),
    });
    this.uploader.onSuccess = (item, file) => void this.take(file as StoredFile, item);
    this.subscription = this.uploader.queue$.subscribe((queue) => this.queue.set(queue));
    this.uploaderInit.emit(this.uploader);
  }

  /**
   * The uploader field stays readable after destroy, and its id is still needed to clear the
   * store.
   */
  ngOnDestroy(): void {
    this.subscription?.unsubscribe();
    this.uploader.destroy();
    this.clearFiles(this.fileType());
  }

  /** A file has arrived. */
  protected abstract take(file: StoredFile, item: UploaderFileItem): void | Promise<void>;

  protected uploadOptions(): Partial<UploadOptions> {
    return {};
  }

  get inputId(): string {
    return uploadInputId(this.uploader.id);
  }

  /**
   * Called by the form, so it does not report back; change is the way for values that start in the
   * field.
   */
  writeValue(value: Value | null): void {
    this.value.set(value);
  }

  change(value: Value | null): void {
    this.value.set(value);
    this.onChange(value);
    this.onTouched();
  }

  setInitialFiles(files: Value | null, fileType: number): void {
    // Brings all shapes to one list: null gives an empty list, a single record gives a list of
    // one, and an array of two stays a list of two. Empty entries are dropped.
    const list = [files ?? []].flat().filter(Boolean) as StoredFile[];
    if (list.length) this.uploadsStore.dispatch(new SetUploadedFiles(this.uploader.id, list));
    else this.clearFiles(fileType);
  }

  clearFiles(fileType: number): void {
    this.uploadsStore.dispatch(new ClearUploadedFiles(this.uploader.id, fileType));
  }

  /** Opens the choice of files. */
  uploaderClick(): void {
    document.getElementById(this.inputId)?.click();
  }

  /** A click on the input. Where the phone apps have a camera, they offer that first. */
  async choose(event: Event): Promise<void> {
    const type = this.uploadMobileService.isAvailable && this.uploadMobileService.getMediaPickerType(this.fileType());
    const sheet = window.mobile?.actionSheet;
    if (!type || !sheet || this.isChoosingFile) return;
    // Has to come before the first await; afterwards the browser would already have opened its
    // dialog.
    event.preventDefault();
    const key = await sheet.open(this.uploadMobileService.getActionsByType(type, this.isMultiple));
    const source = Object.values(MediaPickerSource).find((each) => each === key);
    if (source) await this.takeWithMediaSource(source);
    if (source || !key) return;
    // The click made from code runs this handler again at once. The flag makes that second run
    // return before preventDefault, so the dialog opens; it can be reset right after, because the
    // click is dispatched synchronously.
    this.isChoosingFile = true;
    this.uploaderClick();
    this.isChoosingFile = false;
  }

  async takeWithMediaSource(source: MediaPickerSource, options?: MobilePickerOptions): Promise<void> {
    const files = await this.uploadMobileService.uploadFiles(this.fileType(), source, options);
    // A single field uses only the first file: of three picked, one gets an item.
    for (const file of this.isMultiple ? files : files.slice(0, 1)) new UploaderFileItem(file, {}, this.uploader);
  }
}

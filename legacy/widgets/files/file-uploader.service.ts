/*
 * Holds the uploaded files of legacy screens by type and builds the checks that a new file must
 * pass. A screen asks for its configuration first, and the checks in it then run for each file,
 * reading the settings and the current lists at that moment. A failed check opens a notice and
 * returns false without waiting for the user to close it.
 */
import type { AppConfigService } from '@app/core/config/app-config.service';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Notify } from '../dialogs/notify.service';
import type { Translate } from '../texts/text-filters';

export interface LegacyUploadOptions {
  fileType?: number;
  /** Takes several files. */
  multiple?: boolean;
  /** The largest number of files in all, for several. */
  maxCount?: number;
}

interface ChosenFile {
  name: string;
  type: string;
  size: number | null;
}

export interface LegacyUploadFilter {
  name: string;
  /** Whether the file may join those that wait. */
  fn: (file: ChosenFile, uploader: { queue: readonly unknown[] }) => boolean;
}

const IMAGE_TYPES = ['image/jpeg', 'image/jpg', 'image/png'];

/** Settings and checks of the uploads of legacy screens. Each refusal tells the user why. */
export class FileUploaderService {
  static readonly $inject = ['AppConfigService', 'Notify', 'transFilter'];

  /**
   * Read once, when the service is created, and the size limit is taken from it. Settings have to
   * be loaded by then, or the empty object stays.
   */
  readonly FILES_CONFIG = this.appConfigService.files ?? {};
  readonly MAX_MULTIPLE_FILES = 10;
  /** In megabytes. */
  readonly MAX_FILE_SIZE = this.FILES_CONFIG.upload_max_size;
  /** By type of file. */
  uploadFiles: Record<number, StoredFile[] | undefined> = {};
  progress = 0;
  /** A choice of too many files gets one notice. */
  showNotify = true;

  constructor(
    private readonly appConfigService: AppConfigService,
    private readonly notify: Notify,
    private readonly trans: Translate,
  ) {}

  getConfig(options: LegacyUploadOptions) {
    const { fileType, multiple } = options;
    if (multiple && fileType !== undefined) {
      // Files already in the list are replaced by copies that carry the removal rule of their own
      // type, not of the type asked for. A missing list stays missing.
      this.uploadFiles[fileType] = this.uploadFiles[fileType]?.map((file) => ({
        ...file,
        cannot_remove: this.FILES_CONFIG.rules?.[file.type]?.cannot_remove ?? false,
      }));
    }
    // The order counts, as the caller stops at the first refusal: the limit on the count is only
    // reached by files of a fitting size and type.
    const filters: LegacyUploadFilter[] = [
      { name: 'imageSize', fn: (file) => this.checkSize(file) },
      { name: 'fileTypeFilter', fn: this.getFileTypeFilter(fileType) },
      ...(multiple ? [{ name: 'limitCount', fn: this.getLimitCountFilter(options) }] : []),
    ];
    return {
      autoUpload: true,
      removeAfterUpload: true,
      queueLimit: multiple ? this.MAX_MULTIPLE_FILES : 1,
      withCredentials: true,
      filters,
    };
  }

  getFileTypeFilter(fileType?: number): LegacyUploadFilter['fn'] {
    return ({ name, type }) => {
      if (fileType === undefined) return this.refuse('files.select_right_type');
      // "Scan.PDF" gives "pdf". A name without a dot is taken as a whole, and one that ends in a
      // dot gives an empty extension, which is refused below.
      const extension = name.slice(name.lastIndexOf('.') + 1).toLowerCase();
      const category = this.FILES_CONFIG.rules?.[fileType]?.type ?? '';
      const isAllowed = !!extension && !!this.FILES_CONFIG.types?.[category]?.includes(extension);
      // Images must pass twice: by extension and by the type that the browser reports. An
      // extension allowed in the settings isn't enough if its type is missing from the list above.
      if (isAllowed && (category !== 'image' || IMAGE_TYPES.includes(type.toLowerCase()))) return true;
      return this.refuse(`general.uploader_error_extension_type.${category || 'unknown'}`);
    };
  }

  getLimitCountFilter({ fileType = 0, maxCount = this.MAX_MULTIPLE_FILES }: LegacyUploadOptions): LegacyUploadFilter['fn'] {
    return (_file, { queue }) => {
      // Stored and waiting files count together, before the new one joins. With a limit of 10, 7
      // stored and 2 waiting let one more in; with 3 waiting the sum is 10 and the file is
      // refused.
      if ((this.uploadFiles[fileType]?.length ?? 0) + queue.length < maxCount) return true;
      // If four files of one choice are over the limit, all four are refused but only the first
      // opens a notice.
      if (this.showNotify) {
        this.showNotify = false;
        // All files of one choice are checked in one go.
        queueMicrotask(() => (this.showNotify = true));
        this.refuse('transactions.form.attachment.maxcountmanyerrortext', { count: maxCount });
      }
      return false;
    };
  }

  /** A sent message leaves its attachments behind. */
  clearUploader(fileType: number): void {
    this.uploadFiles[fileType] = [];
  }

  private checkSize({ size }: ChosenFile): boolean {
    const { MAX_FILE_SIZE } = this;
    // Without a limit any size passes, and an unknown size counts as 0. A limit of 5 allows up to
    // 5 * 1024 * 1024 = 5242880 bytes, that number included.
    if (!MAX_FILE_SIZE || (size ?? 0) <= MAX_FILE_SIZE * 1024 * 1024) return true;
    return this.refuse('files.too_large', { size: MAX_FILE_SIZE });
  }

  private refuse(key: string, values?: Record<string, unknown>): false {
    // Without the footer the notice has no buttons to agree or cancel, only the close button of
    // its header. Its answer is ignored.
    void this.notify.confirmNew({ description: this.trans(key, values) }, { isFooter: false });
    return false;
  }
}

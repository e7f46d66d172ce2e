/*
 * Answers what legacy screens ask about a stored file: its picture, its kind, its address and how
 * many of its type are allowed. The answers come from the file itself or from the application's
 * settings by file type, and nothing is kept here between calls.
 */
import type { AppConfigService } from '@app/core/config/app-config.service';
import type { StoredFile } from '@app/core/model/stored-file';
import type { FileTypeService } from '@app/ui/services/media/file-type.service';
import type { FileUrlService } from '@app/ui/services/media/file-url.service';
import type { ImageSize } from '@app/ui/services/media/image-size';

const DEFAULT_MAX_FILE_COUNT = 10;

type File = Partial<StoredFile>;

/** Questions about stored files. */
export class AuthFilesService {
  static readonly $inject = ['AppConfigService', 'GEN2FileTypeService', 'GEN2FileUrlService'];

  constructor(
    private readonly appConfigService: AppConfigService,
    private readonly fileTypeService: FileTypeService,
    private readonly fileUrlService: FileUrlService,
  ) {}

  /** A file that isn't uploaded yet is shown by the stub picture of its type. */
  getAvatarUrl(file: File, size: `${ImageSize}`, fileType?: number): string | undefined {
    // The token decides: without one, a given type leads to the stub. With one, or with no type,
    // the address of the wanted size is used, which is undefined if the file lacks that size.
    return !file.token && fileType ? this.getStubUrl(fileType, size) : file.sizes?.[size]?.url;
  }

  getImageSizes(file: File): StoredFile['sizes'] | undefined {
    return file.sizes;
  }

  isImage(file: File): boolean {
    return !!file.is_image;
  }

  isVideo({ ext }: File): boolean {
    return this.fileTypeService.isVideo({ ext });
  }

  isMedia(file: File): boolean {
    return this.isVideo(file) || this.isImage(file);
  }

  downloadUrl(file: File): string | undefined {
    return file.file_url;
  }

  getMaxCount(fileType: number): number {
    // The default of 10 applies only where no count is set; a set count of 0 stays 0.
    return this.appConfigService.files?.rules?.[fileType]?.maxCount ?? DEFAULT_MAX_FILE_COUNT;
  }

  getStubUrl(fileType: number, size: `${ImageSize}`): string | undefined {
    const folder = this.appConfigService.files?.dir?.[fileType];
    // A type without a folder has no stub, so no address is built for it.
    return folder && this.fileUrlService.getImageUrl(`shared/stubs/${folder}/${size}.jpg`);
  }
}

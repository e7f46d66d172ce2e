/*
 * Holds the two requests that cropping needs: one sends the rectangle for the picture its token
 * names, the other reads the dimensions of a size.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { StoredFile } from '@app/core/model/stored-file';
import { FileApiConfig } from '@app/features/documents/api/file-api-config';
import { firstValueFrom } from 'rxjs';
import type { ImageSize } from '../../services/media/image-size';
import type { ImageType } from '../../services/media/image-type';
import type { CropRectangle } from './crop-options';
import type { Extent } from './selection';

@Injectable({ providedIn: 'root' })
export class CropApi {
  private readonly apiService = inject(ApiService);

  /** Gives the picture with its new sizes. */
  crop({ token }: Pick<StoredFile, 'token'>, rectangle: CropRectangle): Promise<StoredFile> {
    return firstValueFrom(this.apiService.put<StoredFile>(FileApiConfig.CROP(token), rectangle));
  }

  /**
   * The host answers with the sizes of the type by name, and one is picked here. A size missing
   * from the answer gives undefined, which CropComponent marks as failed.
   */
  async getCropSizes(type: ImageType, size: ImageSize): Promise<Extent> {
    const sizes = await firstValueFrom(this.apiService.get<Record<string, Extent>>(FileApiConfig.SIZES, { params: { type } }));
    return sizes[size]!;
  }
}

/*
 * Opens the crop dialog for one stored picture, waits until it closes, and sends the chosen
 * rectangle to the host. Without a rectangle no request is made.
 */
import { Injectable, inject } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import type { StoredFile } from '@app/core/model/stored-file';
import { firstValueFrom } from 'rxjs';
import { ModalService } from '../../modal/modal.service';
import type { CropOptions } from './crop-options';
import { CropApi } from './crop.api';

export interface CropData {
  image: StoredFile;
  options: CropOptions;
}

@Injectable({ providedIn: 'root' })
export class CropActionService {
  private readonly cropApi = inject(CropApi);
  private readonly modalService = inject(ModalService);

  /** The cut picture; nothing when the user leaves it as it is. */
  async crop(data: CropData): Promise<StoredFile | undefined> {
    // Loaded on demand, so that the dialog and the crop tool are fetched only when somebody crops.
    const { CropModalComponent } = await import('./crop-modal.component');
    const rectangle = await firstValueFrom(this.modalService.open(CropModalComponent, { data }).afterClosed$);
    return rectangle ? this.cropApi.crop(data.image, rectangle).catch(ignoreFailedRequest) : undefined;
  }
}

/*
 * Sends a notice to the server and holds the addresses for notices. The preview address is only
 * built here; `NoticeActionService` uses it.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { StoredFile } from '@app/core/model/stored-file';
import { firstValueFrom } from 'rxjs';
import type { SentAgreement } from '../agreements/lease-agreement.api';
import type { Notice } from '../api/notice';

export class LandlordNoticeApiConfig {
  static readonly ENDPOINT = '/landlord/notices';
  /**
   * The id in the path is the lease's: 40 gives '/landlord/notices/40/preview'.
   */
  static readonly PREVIEW = (leaseId: number) => `${LandlordNoticeApiConfig.ENDPOINT}/${leaseId}/preview`;
}

export interface NoticeBody {
  tenant_id: number;
  lease_id: number;
  document: SentAgreement;
  files: StoredFile[];
}

@Injectable({ providedIn: 'root' })
export class LandlordNoticeApi {
  private readonly apiService = inject(ApiService);

  send(body: NoticeBody): Promise<Notice> {
    // Turning the stream into a promise subscribes at once, so each call posts once, and a failed
    // request rejects.
    return firstValueFrom(this.apiService.post<Notice>(LandlordNoticeApiConfig.ENDPOINT, body));
  }
}

import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { SignedNotice, TenantNotice } from '../../api/notice';

export class TenantNoticeApiConfig {
  static readonly ITEM = (id: number | string) => `/tenant/notices/${id}`;
  static readonly SIGN = (id: number | string) => `/tenant/notices/${id}/sign`;
}

@Injectable({ providedIn: 'root' })
export class TenantNoticeApi {
  private readonly apiService = inject(ApiService);

  getItem(id: number | string): Promise<TenantNotice> {
    return firstValueFrom(this.apiService.get<TenantNotice>(TenantNoticeApiConfig.ITEM(id)));
  }

  sign(id: number, body: SignedNotice): Promise<TenantNotice> {
    return firstValueFrom(this.apiService.post<TenantNotice>(TenantNoticeApiConfig.SIGN(id), body));
  }
}

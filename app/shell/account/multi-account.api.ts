import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { CacheService } from '@app/core/http/cache.service';
import { CACHE_REQUEST, IGNORE_ERROR_NOTIFY } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';

/** An account that the user manages beside the current one. */
export interface LinkedAccount {
  id: number;
  name: string;
  /** The others are linked under the main one. */
  meta: { is_main_account: boolean };
}

export class MultiAccountApiConfig {
  static readonly LIST = '/auth/multi-accounts';
  static readonly ITEM = (id: number) => `/auth/multi-accounts/${id}`;
}

const CACHE_ID = '__MultiAccountApi__';

@Injectable({ providedIn: 'root' })
export class MultiAccountApi {
  private readonly apiService = inject(ApiService);
  private readonly cacheService = inject(CacheService);

  /** Asked once for all the times that the account menu opens. */
  getMultiAccounts(): Promise<LinkedAccount[]> {
    const context = new HttpContext().set(IGNORE_ERROR_NOTIFY, true).set(CACHE_REQUEST, { id: CACHE_ID });
    return firstValueFrom(this.apiService.get<LinkedAccount[]>(MultiAccountApiConfig.LIST, { context }));
  }

  unlinkAccount(id: number): Promise<unknown> {
    this.cacheService.clear(CACHE_ID);
    return firstValueFrom(this.apiService.delete(MultiAccountApiConfig.ITEM(id)));
  }
}

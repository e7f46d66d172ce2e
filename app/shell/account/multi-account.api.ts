import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { AuthAnswer } from '@app/core/auth/auth.api';
import { ApiService } from '@app/core/http/api.service';
import { CacheService } from '@app/core/http/cache.service';
import { CACHE_REQUEST, withoutNotice } from '@app/core/http/request-context';
import type { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { firstValueFrom } from 'rxjs';

/** An account that the user manages beside the current one. */
export interface LinkedAccount {
  id: number;
  name: string;
  email: string;
  role?: UserRole;
  mode?: UserLandlordMode;
  avatar?: { file_url?: string } | null;
  /** The others are linked under the main one. */
  meta: { is_main_account: boolean };
}

export class MultiAccountApiConfig {
  static readonly LIST = '/auth/multi-accounts';
  static readonly ITEM = (id: number) => `/auth/multi-accounts/${id}`;
  static readonly SWITCH = (id: number) => `/auth/multi-accounts/switch/${id}`;
}

const CACHE_ID = '__MultiAccountApi__';

@Injectable({ providedIn: 'root' })
export class MultiAccountApi {
  private readonly apiService = inject(ApiService);
  private readonly cacheService = inject(CacheService);

  /** Asked once for all the times that the account menu opens. */
  getMultiAccounts(): Promise<LinkedAccount[]> {
    return firstValueFrom(
      this.apiService.get<LinkedAccount[]>(MultiAccountApiConfig.LIST, { context: withoutNotice().set(CACHE_REQUEST, { id: CACHE_ID }) }),
    );
  }

  /** The answer of a completed sign-in. */
  switch(id: number, context?: HttpContext): Promise<AuthAnswer> {
    return firstValueFrom(this.apiService.post<AuthAnswer>(MultiAccountApiConfig.SWITCH(id), undefined, { context }));
  }

  async unlinkAccount(id: number): Promise<void> {
    this.forget();
    await firstValueFrom(this.apiService.delete(MultiAccountApiConfig.ITEM(id)));
    // Somebody may have asked meanwhile.
    this.forget();
  }

  /** For whatever may have changed them: the next one who asks gets fresh ones. */
  forget(): void {
    this.cacheService.clear(CACHE_ID);
  }
}

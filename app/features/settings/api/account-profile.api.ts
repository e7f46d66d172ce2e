/*
 * Reads and changes the profile of the signed-in user at an address that depends on the role. The
 * abstract config doubles as the injection token: AccountProfileApi asks for it and gets whichever
 * subclass the pages have provided.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, type Provider, type Type, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';

/** Where the profile of a role is. Each role's pages provide their own. */
@Injectable()
export abstract class AccountProfileConfig {
  abstract readonly PROFILE: string;
}

@Injectable()
export class TenantProfileConfig extends AccountProfileConfig {
  readonly PROFILE = '/tenant/profile';
}

@Injectable()
export class ProfessionalProfileConfig extends AccountProfileConfig {
  readonly PROFILE = '/professional/profile';
}

/** What the signed-in user tells others beside the account: `providers: provideAccountProfileApi(ProfessionalProfileConfig)`. */
@Injectable()
export class AccountProfileApi {
  private readonly apiService = inject(ApiService);
  private readonly config = inject(AccountProfileConfig);

  /**
   * The type is the caller's word for what comes back; nothing here checks it.
   */
  getProfile<Profile>(context?: HttpContext): Observable<Profile> {
    return this.apiService.get<Profile>(this.config.PROFILE, { context });
  }

  /**
   * Sends the changes as a PATCH. firstValueFrom subscribes at once, so callers needn't subscribe,
   * and a failed request rejects the promise.
   */
  updateProfile(changes: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.patch(this.config.PROFILE, changes, { context }));
  }
}

/**
 * Both entries belong together: neither class is provided in root, and the API can't be created
 * without a config.
 */
export const provideAccountProfileApi = (config: Type<AccountProfileConfig>): Provider[] => [
  AccountProfileApi,
  { provide: AccountProfileConfig, useClass: config },
];

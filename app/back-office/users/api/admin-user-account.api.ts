/*
 * Sends the account actions of staff to the host, each as one request under the path of the user.
 * The methods return promises that reject when the request fails, and keep no state.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

/**
 * For example, item(7, 'vip') gives '/admin/users/7/vip'.
 */
const item = (id: number, action: string): string => `/admin/users/${id}/${action}`;

/** What staff do with the account of a user. The host keeps a trace of each. */
@Injectable({ providedIn: 'root' })
export class AdminUserAccountApi {
  private readonly apiService = inject(ApiService);

  /**
   * Goes out as a PUT to the 'delete' action, since it carries a body with the reason and the
   * secret word.
   */
  delete(id: number, body: { remove: { reason: string }; secret_word: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(item(id, 'delete'), body));
  }

  restore(id: number): Promise<unknown> {
    return firstValueFrom(this.apiService.post(item(id, 'restore')));
  }

  changeEmail(id: number, email: string): Promise<unknown> {
    return firstValueFrom(this.apiService.patch(item(id, 'email'), { email }));
  }

  /**
   * The request does not say which status is wanted; the resulting one is read from is_vip in the
   * answer.
   */
  changeVipStatus(id: number, body: { reason: string }): Promise<{ is_vip: boolean }> {
    return firstValueFrom(this.apiService.put<{ is_vip: boolean }>(item(id, 'vip'), body));
  }
}

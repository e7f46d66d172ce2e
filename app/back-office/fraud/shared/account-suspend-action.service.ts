/*
 * Asks staff to confirm before an account is suspended or unsuspended, sends the wanted state, and
 * tells the caller whether it went through.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { AdminAccountApi } from '../api/fraud.api';

@Injectable({ providedIn: 'root' })
export class AccountSuspendActionService {
  private readonly accountApi = inject(AdminAccountApi);
  private readonly confirmAction = inject(ConfirmActionService);

  /** True once it has happened. */
  async updateSuspendStatus(userId: number, suspend: boolean): Promise<boolean> {
    // Whatever the confirmation resolves with is reduced to a boolean, so an empty outcome counts
    // as not done.
    return !!(await this.confirmAction.run({
      title: suspend ? $localize`You are about to suspend this account` : $localize`You are about to unsuspend this account`,
      description: suspend ? $localize`Are you sure you want to suspend it?` : $localize`Are you sure you want to unsuspend it?`,
      // Wrapped in a function, so building these options sends nothing by itself.
      send: () => this.accountApi.updateSuspendStatus(userId, suspend),
    }));
  }
}

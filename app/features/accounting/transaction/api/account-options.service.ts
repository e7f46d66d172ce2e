/*
 * Loads the accounts under a path that depends on the user's role, and turns a chosen one into the
 * fields a form sends. Nothing is cached, so each call makes a request.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutBar } from '@app/core/http/request-context';
import { UserService } from '@app/core/user/user.service';
import { firstValueFrom } from 'rxjs';
import type { TransactionAccountOption } from './transaction-account';
import { getRolePrefix } from './transaction.api';

/** The chart of accounts for legacy screens. */
@Injectable({ providedIn: 'root' })
export class AccountOptionsService {
  private readonly apiService = inject(ApiService);
  private readonly userService = inject(UserService);

  /** As requests of legacy code are answered. Empty parameters don't travel. */
  async getAccountFilterData(params: object = {}): Promise<{ data: { list: TransactionAccountOption[] } }> {
    // Drops 0 and `false` along with empty text and null, so `{ a: 0, b: 'x' }` travels as `{ b:
    // 'x' }`.
    const given = Object.fromEntries(Object.entries(params).filter(([, value]) => !!value));
    const path = `/${getRolePrefix(this.userService)}/transactions/accounts`;
    return {
      data: await firstValueFrom(this.apiService.get<{ list: TransactionAccountOption[] }>(path, { params: given, context: withoutBar() })),
    };
  }

  async getAccountData(params?: object): Promise<TransactionAccountOption[]> {
    return (await this.getAccountFilterData(params)).data.list;
  }

  /** What a legacy form sends of the chosen account. */
  transformTransaction(id: number, { key, parent_id, meta }: TransactionAccountOption) {
    // A top account with id 12 gives `account_id: 12` and no sub account; one with key 12 under
    // parent 5 gives 5 and 12. Accounts that can't be hidden are always sent as public.
    return {
      ...(parent_id === null ? { account_id: id, account_sub_id: null } : { account_id: parent_id, account_sub_id: key }),
      ...(meta.can_be_hidden ? { can_be_hidden: true } : { can_be_hidden: false, is_public: true }),
    };
  }
}

/*
 * Gives ReadApi the addresses of user accounts: `/user` and, for one account such as 7, `/user/7`.
 */
import { Injectable } from '@angular/core';
import { ReadApi } from '@app/core/http/resource-api';
import type { UserRecord } from '@app/core/user/user';

/** Everybody with an account, staff too. */
@Injectable({ providedIn: 'root' })
export class DeskUserApi extends ReadApi<UserRecord> {
  protected readonly config = { ENDPOINT: '/user', ITEM: (id: number | string) => `/user/${id}` };
}

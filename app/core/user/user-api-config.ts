import { Injectable } from '@angular/core';

/** The back office provides a subclass with paths of its own. */
@Injectable({ providedIn: 'root' })
export class UserApiConfig {
  static readonly TYPE = 'user';
  static readonly META = 'user_meta';
  static readonly UPDATE_ACCOUNT = '/common/account';

  readonly ENDPOINT: string = '/user';

  ITEM(id: number | string): string {
    return `${this.ENDPOINT}/${id}`;
  }
}

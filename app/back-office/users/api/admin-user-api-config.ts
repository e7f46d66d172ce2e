/*
 * Points the shared user configuration at the staff endpoint, which AdminUserApi uses for its
 * requests.
 */
import { Injectable } from '@angular/core';
import { UserApiConfig } from '@app/core/user/user-api-config';

/** Where staff find users. */
@Injectable({ providedIn: 'root' })
export class AdminUserApiConfig extends UserApiConfig {
  override readonly ENDPOINT = '/admin/users';
}

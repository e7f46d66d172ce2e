/*
 * Hands the contact endpoints to ReadApi, which brings all the reading; changes to one contact go
 * through ContactItemApi.
 */
import { Injectable } from '@angular/core';
import { ReadApi } from '@app/core/http/resource-api';
import { ContactEndpoints } from './contact-endpoints';
import type { UserClientRecord } from './user-client';

/** The lists of all address books. */
@Injectable({ providedIn: 'root' })
export class UserClientApi extends ReadApi<UserClientRecord> {
  protected readonly config = ContactEndpoints;
}

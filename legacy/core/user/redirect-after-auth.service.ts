/*
 * Hands the user held by the store to the entry service, which does the redirect. The store is
 * read on each call, not when the service is built, so a later sign-in is taken into account.
 */
import type { User } from '@app/core/user/user';
import type { EntryService } from '@app/shell/entry/entry.service';
import type { IPromise } from 'angular';
import type { AsyncFactory } from '../async.factory';
import type { StoreService } from './store.service';

export class RedirectAfterAuthService {
  static readonly $inject = ['$async', 'EntryService', 'StoreService'];

  /** Sends the current user to where a fresh sign-in leads. */
  readonly redirectAfterAuth: () => IPromise<void>;

  constructor($async: AsyncFactory, entryService: EntryService, storeService: StoreService) {
    this.redirectAfterAuth = $async(() => entryService.entryRedirect(storeService.auth as unknown as User));
  }
}

import { UserHelper } from '@app/core/user/user.helper';
import { AuthTransformer } from './auth-transformer';
import type { LegacyRootScope } from './legacy-root-scope';
import type { StoreService } from './store.service';

/** Carries every change of the signed-in user over to the legacy generation, for as long as the page lives. */
export class AuthSyncService {
  static readonly $inject = ['$rootScope', 'StoreService'];

  constructor($rootScope: LegacyRootScope, storeService: StoreService) {
    storeService.currentUserUpdate$.subscribe((record) => {
      if (!UserHelper.isSignedIn(record)) return;
      // The scope first: who hears of the user through the store may look there.
      $rootScope.auth = new AuthTransformer(record);
      storeService.store = $rootScope.auth;
    });
    storeService.currentMetaUpdate$.subscribe((meta) => ($rootScope.auth_data = meta));
  }
}

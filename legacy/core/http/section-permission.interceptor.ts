/*
 * Replaces the message of a 403 answer with a translated text when the signed-in user is a
 * landlord admin, and keeps the other fields of the answer's data.
 */
import type { IHttpInterceptor } from 'angular';
import type { TranslationService } from '../translations/translation.service';
import type { LegacyRootScope } from '../user/legacy-root-scope';
import type { LegacyFailure } from './legacy-failure';

/** A team member who is refused learns that the account's rights are the reason. */
export function sectionPermissionInterceptor($rootScope: LegacyRootScope, translationService: TranslationService): IHttpInterceptor {
  return {
    async responseError(failure: LegacyFailure) {
      if (failure.status === 403 && $rootScope.auth?._isLandlordAdmin()) {
        failure.data = { ...failure.data, message: await translationService.getText('permission.no_section_permission') };
      }
      // Reached in both cases, so the caller still gets a rejection after the text was changed.
      throw failure;
    },
  };
}
sectionPermissionInterceptor.$inject = ['$rootScope', 'TranslationService'];

/*
 * Stands between `$http` and its callers and turns failures into notices, page changes or a second
 * attempt. A failure first meets the rule for its status, then may be repeated, and otherwise gets
 * the default notice. It is rejected in the end unless the repetition succeeds, so callers still
 * have to handle it. Successes pass, except those that report a suspended account.
 */
import type { PageLocationService } from '@app/core/http/page-location.service';
import { StaticUrlConfig } from '@app/core/links/static-url-config';
import { SuspendedAccountRoute } from '@app/core/links/suspended-account-route';
import type { HybridRouter } from '@app/core/router/hybrid-router';
import type { UserService } from '@app/core/user/user.service';
import type { NotifyService } from '@app/ui/notify/notify.service';
import type { StateService } from '@uirouter/core';
import type { IHttpInterceptor, IHttpService, IQService, auto } from 'angular';
import type { TranslationService } from '../translations/translation.service';
import type { LegacyFailure } from './legacy-failure';

/**
 * Methods that can be sent twice without doing something twice; POST, PUT and PATCH are left out.
 */
const REPEATABLE = ['GET', 'DELETE', 'OPTIONS'];

/** Tells the user why a request has failed, once for all legacy screens. */
export function globalErrorInterceptor(
  $injector: auto.IInjectorService,
  $q: IQService,
  notifyService: NotifyService,
  page: PageLocationService,
  translationService: TranslationService,
): IHttpInterceptor {
  const tell = (message?: string) => message && notifyService.error(message);

  // These run before `ignoreDefaultNotify` is looked at, so that option doesn't silence them.
  const rules: Record<number, (failure: LegacyFailure) => unknown> = {
    // The presence of the field counts, not its value: null is enough.
    405: ({ data }) => data?.support_interceptor !== undefined && tell(data.message),
    429: async () => tell(await translationService.getText('notify_actions.too_many_requests')),
    401: ({ data }) => {
      window.mobile?.firebaseAnalytics.event('Default', { eventName: 'NotAuthorized' });
      tell(data?.message);
    },
    422: ({ data }) => {
      if (data?.code !== 'two_factor_setup_required') return;
      tell(data.message);
      const isStaff = $injector.get<UserService>('GEN2UserService').isAdmin();
      $injector.get<StateService>('$state').go(isStaff ? 'staff_security' : 'gen2account_settings.profile');
    },
    503: () => window.isApp || page.assign(StaticUrlConfig.MAINTENANCE_MODE),
  };

  const told = new WeakSet<LegacyFailure>();

  const notifyDefault = ({ config, data, status, xhrStatus }: LegacyFailure) => {
    // 401 and 429 have their own rules above, and on 503 the browser leaves for the maintenance
    // page.
    const isTold = [401, 421, 429].includes(status) || (status === 503 && !window.isApp);
    const isSilent = config.ignoreDefaultNotify || xhrStatus === 'abort' || isTold;
    if (!isSilent) tell(data?.message || (window.isApp ? '' : 'Ooops! Something went wrong.'));
  };

  return {
    response(response) {
      if (!(response.data as { suspended_account?: boolean } | null)?.suspended_account) return response;
      const router = $injector.get<HybridRouter>('HybridRouter');
      if (router.path !== '/logout') router.navigateByUrl(SuspendedAccountRoute.View);
      // The caller sees a rejection with a success status. `responseError` below doesn't get it,
      // as it belongs to the same step of the chain.
      return $q.reject(response);
    },

    responseError<Answer>(failure: LegacyFailure) {
      // One that comes from a repeated request has been through here.
      if (told.has(failure)) return $q.reject(failure);
      told.add(failure);
      const { config, status } = failure;
      rules[status]?.(failure);
      if (status === 502 && REPEATABLE.includes(config.method) && !config.isRetry) {
        const repeated = { ...config, isRetry: true, ignoreDefaultNotify: true };
        // `$http` is fetched only now: it needs its interceptors to be built, so injecting it
        // would make a circle. If the repetition fails too, the caller gets the first failure.
        return $injector
          .get<IHttpService>('$http')<Answer>(repeated)
          .catch(() => $q.reject(failure));
      }
      notifyDefault(failure);
      return $q.reject(failure);
    },
  };
}
globalErrorInterceptor.$inject = ['$injector', '$q', 'NotifyService', 'GEN2PageLocationService', 'TranslationService'];

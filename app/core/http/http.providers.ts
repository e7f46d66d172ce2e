import { provideHttpClient, withInterceptors } from '@angular/common/http';
import type { EnvironmentProviders } from '@angular/core';
import { authInterceptor } from './interceptors/auth.interceptor';
import { cacheInterceptor } from './interceptors/cache.interceptor';
import { companyDeactivatedInterceptor } from './interceptors/company-deactivated.interceptor';
import { companyInterceptor } from './interceptors/company.interceptor';
import { earlyUserInterceptor } from './interceptors/early-user.interceptor';
import { errorNotifyInterceptor } from './interceptors/error-notify.interceptor';
import { errorResponseInterceptor } from './interceptors/error-response.interceptor';
import { externalApiUrlInterceptor } from './interceptors/external-api-url.interceptor';
import { fileErrorInterceptor } from './interceptors/file-error.interceptor';
import { loaderInterceptor } from './interceptors/loader.interceptor';
import { maintenanceModeInterceptor } from './interceptors/maintenance-mode.interceptor';
import { markInterceptor } from './interceptors/mark.interceptor';
import { notFoundRedirectInterceptor } from './interceptors/not-found-redirect.interceptor';
import { progressBarInterceptor } from './interceptors/progress-bar.interceptor';
import { timeLimitInterceptor } from './interceptors/time-limit.interceptor';
import { validationInterceptor } from './interceptors/validation.interceptor';

/** Requests pass the chain from top to bottom, answers and failures from bottom to top. */
export function provideCoreHttp(): EnvironmentProviders {
  return provideHttpClient(
    withInterceptors([
      maintenanceModeInterceptor,
      // From here on, addresses are whole.
      externalApiUrlInterceptor,
      errorResponseInterceptor,
      // Above the company interceptor, whose wording it shows.
      errorNotifyInterceptor,
      progressBarInterceptor,
      loaderInterceptor,
      notFoundRedirectInterceptor,
      companyInterceptor,
      // A request that needs another token keeps its mark.
      markInterceptor,
      authInterceptor,
      validationInterceptor,
      companyDeactivatedInterceptor,
      cacheInterceptor,
      fileErrorInterceptor,
      // Around the request alone: whoever shares it, or waits for another token, gives up together with it.
      timeLimitInterceptor,
      earlyUserInterceptor,
    ]),
  );
}

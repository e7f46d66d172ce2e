/*
 * Sets up a TestBed in which the core HTTP providers run against Angular's testing backend, while
 * the failure notice, the page location and both routers are replaced by spies. The global company
 * comes first, then the providers, then the user in the store. A test answers requests through the
 * returned `host` and checks the returned spies for what came of them.
 */
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { UIRouter } from '@uirouter/core';
import { type ApiConfig, AppEnv } from '../config/api-config';
import { APP_CONFIG } from '../config/app-config.token';
import { FailureNotice } from '../failure-notice';
import { provideCoreHttp } from '../http/http.providers';
import { PageLocationService } from '../http/page-location.service';
import { HybridRouter } from '../router/hybrid-router';
import type { User } from '../user/user';
import { SetUser, UserState } from '../user/user.state';

export const API = 'http://api.test';

/** The whole chain in front of a host that the test plays, with watched ways out: notices, the router and the page's address. */
export function setUpCoreHttp(user: Partial<User> | null = null) {
  const organizations = { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } };
  // A global rather than a provider: TestBed doesn't reset it, so it stays until the next call
  // replaces it.
  window.company = new Company('keystead', organizations);
  const config: ApiConfig = { app_version: '1.2', app_env: AppEnv.Local, external_api_url: API, organizations };
  const notify = { error: vi.fn() };
  const page = { assign: vi.fn(), reload: vi.fn() };
  const router = { navigate: vi.fn(), navigateByUrl: vi.fn() };
  const go = vi.fn();
  // For the same token the later provider wins, so the testing backend and the spies have to stand
  // after `provideCoreHttp()`.
  TestBed.configureTestingModule({
    providers: [
      provideCoreHttp(),
      provideHttpClientTesting(),
      provideStore([UserState]),
      { provide: APP_CONFIG, useValue: config },
      { provide: FailureNotice, useValue: notify },
      { provide: PageLocationService, useValue: page },
      { provide: HybridRouter, useValue: router },
      { provide: UIRouter, useValue: { stateService: { go }, transitionService: { onCreate: () => () => undefined } } },
    ],
  });
  // The first `inject` closes the TestBed to further configuration, so a test has to add providers
  // of its own before it calls this function.
  TestBed.inject(Store).dispatch(new SetUser(user as User | null));
  return { host: TestBed.inject(HttpTestingController), notify, page, router, go };
}

/*
 * Checks the addresses and the version that AppConfigService derives from a made-up configuration
 * and company. The service reads window as well as the injected configuration, so a fresh company
 * is put there before each test and the globals of the phone apps are removed after it.
 */
import { TestBed } from '@angular/core/testing';
import { Company, CompanyId } from '@frontend/global/company/company';
import { AppEnv } from './api-config';
import { APP_CONFIG } from './app-config.token';
import { AppConfigService } from './app-config.service';

const organizations = { [CompanyId.Keystead]: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } };

/**
 * Works once per test: TestBed takes no more providers after something has been injected.
 */
function configOf(app_env: AppEnv): AppConfigService {
  const config = { app_env, app_version: '7.1', external_api_url: 'https://api.keystead.test', organizations };
  TestBed.configureTestingModule({ providers: [{ provide: APP_CONFIG, useValue: config }] });
  return TestBed.inject(AppConfigService);
}

beforeEach(() => (window.company = new Company(CompanyId.Keystead, organizations)));
afterEach(() => {
  delete window.isApp;
  delete window.mobile;
});

it.each([
  [AppEnv.Production, 'https://app.keystead.test/assets-cdn/builds/7.1/web/'],
  [AppEnv.Pipeline, 'https://app.keystead.test/assets-cdn/local/builds/7.1/web/'],
  [AppEnv.Local, `${location.protocol}//app.keystead.test:${location.port}/assets-cdn/local/builds/7.1/web/`],
])('finds the assets of the environment %s', (environment, address) => {
  expect(configOf(environment).assetsCdn).toBe(address);
});

it('takes the version from the phone shell inside the phone apps', () => {
  // The configuration still says 7.1, so 7.2 can only come from the shell.
  Object.assign(window, { isApp: true, mobile: { device: { front_version: '7.2' } } });
  expect(configOf(AppEnv.Production).appVersion).toBe('7.2');
});

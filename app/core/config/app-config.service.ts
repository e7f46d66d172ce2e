/*
 * Hands the injected configuration to screens as plain fields, and works out addresses and company
 * details on request. The fields are read once, when the service is created. The getters look at
 * window at each call, so they follow the company and the phone shell that stand there at that
 * moment. homeUrl is the base of assetsCdn, which also takes in appVersion.
 */
import { Injectable, inject } from '@angular/core';
import { AppEnv } from './api-config';
import { APP_CONFIG } from './app-config.token';

/** The one place through which screens read the run-time configuration. It never changes while the page lives. */
@Injectable({ providedIn: 'root' })
export class AppConfigService {
  /**
   * Must stay above the other fields: initializers run from top to bottom, and those below read
   * it.
   */
  readonly APP_CONFIG = inject(APP_CONFIG);

  readonly externalApiUrl = this.APP_CONFIG.external_api_url;
  readonly organizations = this.APP_CONFIG.organizations;
  readonly socialAuthHost = this.APP_CONFIG.social_auth_host;
  readonly appEnv = this.APP_CONFIG.app_env;
  readonly affiliate = this.APP_CONFIG.affiliate;
  readonly files = this.APP_CONFIG.files;
  readonly paymentsAllowedCurrencies = this.APP_CONFIG.payments?.allowed_currencies;
  readonly nsfFee = this.APP_CONFIG.payments?.nsf_fee;
  readonly paymentsDashboardUrl = this.APP_CONFIG.payments?.dashboard_url;
  readonly recaptcha = this.APP_CONFIG.recaptcha;
  readonly webhooksCategoryCreateEnabled = this.APP_CONFIG.webhooks?.category?.create_enabled;
  readonly insuranceEnable = this.APP_CONFIG.insurance_enable;
  readonly socket = this.APP_CONFIG.socket;
  readonly screenings = this.APP_CONFIG.screenings;
  readonly listing = this.APP_CONFIG.listings;
  readonly verification = this.APP_CONFIG.verification;
  readonly teamManagement = this.APP_CONFIG.team_management;
  /**
   * Stands before the four fields that are taken from it, for the same reason.
   */
  readonly services = this.APP_CONFIG.services;
  readonly rentRangePrice = this.services?.rentrange?.price;
  readonly rentRangeAllowedUnitTypes = this.services?.rentrange?.allowed_units_types;
  readonly facebookSocialConfig = this.services?.facebook;
  readonly googleSocialConfig = this.services?.google;
  readonly mapboxToken = this.APP_CONFIG.mapbox_token;
  readonly constants = this.APP_CONFIG.constants;
  readonly confirmationPhrase = this.constants?.confirmation_phrase;

  /** Inside the phone apps the shell delivers the web part, and so knows its version. */
  get appVersion(): string {
    // A missing or empty front_version falls through to the configured version.
    return (window.isApp && window.mobile?.device.front_version) || this.APP_CONFIG.app_version;
  }

  /**
   * On a default port location.port is empty, and the && then yields that empty string, so no
   * stray colon is left: port 4200 adds ":4200", no port adds nothing.
   */
  get homeUrl(): string {
    const { host } = window.company;
    // On this machine the application speaks http and listens on a port of its own.
    if (this.appEnv === AppEnv.Local) return `${location.protocol}//app.${host}${location.port && `:${location.port}`}`;
    return `https://app.${host}`;
  }

  /**
   * With version 7.1, Production gives /assets-cdn/builds/7.1/web/ behind homeUrl, and any other
   * environment /assets-cdn/local/builds/7.1/web/.
   */
  get assetsCdn(): string {
    const folder = this.appEnv === AppEnv.Production ? '' : '/local';
    return `${this.homeUrl}/assets-cdn${folder}/builds/${this.appVersion}/web/`;
  }

  get host(): string {
    return window.company.host;
  }

  get stripeKey(): string | undefined {
    return window.company.services?.stripe?.key;
  }

  get supportEmail(): string | undefined {
    return window.company.generalConfig?.emails?.support;
  }

  get supportPhone(): string | undefined {
    return window.company.generalConfig?.phones?.support;
  }

  get appleSocialConfig() {
    return window.company.services?.['apple-id'];
  }

  get appleMobileSocialConfig() {
    // An object comes back even without Apple settings. Both values are then undefined, which
    // isOffered takes as not offered.
    return { enabled: this.appleSocialConfig?.enabled, client_id: this.appleSocialConfig?.mobile?.client_id };
  }
}

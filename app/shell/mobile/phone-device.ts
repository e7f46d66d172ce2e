import { type MobileDevice, MobilePlatform } from '@app/core/mobile/mobile-bridge';

/** What the shell keeps about the phone and the app, in its store. */
export interface MobileAppConfig {
  deviceInfo: { platform: string; uuid: string; manufacturer: string; model: string; osVersion: string };
  /** Of the installed app. */
  buildVersion: string;
  /** Of the pages that the shell has loaded. */
  versionOfUpdate: string;
}

export const MOBILE_APP_CONFIG = 'mobileAppConfig';

/** Sent to the server as it stands, without its functions. */
export class PhoneDevice implements MobileDevice {
  readonly platform: MobilePlatform;
  readonly uuid: string;
  readonly manufacturer: string;
  readonly model: string;
  readonly version: string;
  readonly app_version: string;
  readonly front_version: string;

  constructor({ deviceInfo, buildVersion, versionOfUpdate }: MobileAppConfig) {
    this.platform = deviceInfo.platform === 'ios' ? MobilePlatform.iOS : MobilePlatform.Android;
    this.uuid = deviceInfo.uuid;
    this.manufacturer = deviceInfo.manufacturer;
    this.model = deviceInfo.model;
    this.version = deviceInfo.osVersion;
    this.app_version = buildVersion;
    this.front_version = versionOfUpdate;
  }

  isIOS(): boolean {
    return this.platform === MobilePlatform.iOS;
  }

  isAndroid(): boolean {
    return this.platform === MobilePlatform.Android;
  }
}

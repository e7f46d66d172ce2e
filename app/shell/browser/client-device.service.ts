import { Injectable } from '@angular/core';
import { UAParser } from 'ua-parser-js';

export enum BrowserName {
  Safari = 'Safari',
  Chrome = 'Chrome',
  Firefox = 'Firefox',
  Opera = 'Opera',
}

/** Names such as "Mobile Safari" count too. */
const isBrowser = (name: BrowserName) => !!new UAParser().getBrowser().name?.includes(name);

/** Which browser shows the page, on what device. For the size of the window there is `MediaService`. */
@Injectable({ providedIn: 'root' })
export class ClientDeviceService {
  static readonly isSafari = () => isBrowser(BrowserName.Safari);
  static readonly isChrome = () => isBrowser(BrowserName.Chrome);
  static readonly isFirefox = () => isBrowser(BrowserName.Firefox);
  static readonly isOpera = () => isBrowser(BrowserName.Opera);
  /** A phone. Tablets don't count. */
  static readonly isMobile = () => !!new UAParser().getDevice().type?.includes('mobile');
  static readonly getBrowserName = () => new UAParser().getBrowser().name;
  static readonly getModelName = () => new UAParser().getDevice().model;
  static readonly getOSName = () => {
    const { name, version } = new UAParser().getOS();
    return name && version ? `${name} ${version}` : name;
  };

  readonly isSafari = ClientDeviceService.isSafari;
  readonly isChrome = ClientDeviceService.isChrome;
  readonly isFirefox = ClientDeviceService.isFirefox;
  readonly isOpera = ClientDeviceService.isOpera;
  readonly isMobile = ClientDeviceService.isMobile;
  readonly getBrowserName = ClientDeviceService.getBrowserName;
  readonly getModelName = ClientDeviceService.getModelName;
  readonly getOSName = ClientDeviceService.getOSName;

  isAndroid(): boolean {
    return /android/i.test(navigator.userAgent);
  }

  /** It presents itself as a desktop Mac, which has no touch screen. */
  isIPad(): boolean {
    return navigator.userAgent.includes('Macintosh') && navigator.maxTouchPoints > 2;
  }
}

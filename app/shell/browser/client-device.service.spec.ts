/*
 * Feeds the service made-up browsers and compares everything it claims about each. A case lists
 * all the tests that should say yes, so a wrong yes fails as surely as a missing one.
 */
import { vi } from 'vitest';
import { ClientDeviceService } from './client-device.service';

const TESTS = ['isSafari', 'isChrome', 'isFirefox', 'isOpera', 'isMobile', 'isAndroid', 'isIPad'] as const;
/**
 * Used for two cases that differ only in touch points: 0 is a Mac, while 5 exceeds the limit of 2
 * and makes it an iPad.
 */
const MAC = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.4 Safari/605.1.15';
const PHONE = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/124.0.0.0 Mobile Safari/537.36';

describe('ClientDeviceService', () => {
  afterEach(() => vi.unstubAllGlobals());

  // The phone in capitals is still found to be Android, whose test ignores case, but no longer
  // Chrome, whose name is compared with case. The tablet loses the word Mobile and with it
  // `isMobile`.
  it.each([
    ['a Mac', MAC, 0, ['isSafari'], 'Mac OS 10.15.7'],
    ['a tablet that calls itself a Mac', MAC, 5, ['isSafari', 'isIPad'], 'Mac OS 10.15.7'],
    ['a phone', PHONE, 5, ['isChrome', 'isMobile', 'isAndroid'], 'Android 14'],
    ['a phone in capitals', PHONE.toUpperCase(), 5, ['isMobile', 'isAndroid'], undefined],
    ['a tablet', PHONE.replace('Pixel 8', 'SM-X910').replace(' Mobile', ''), 5, ['isChrome', 'isAndroid'], 'Android 14'],
    ['a computer', 'Mozilla/5.0 (X11; Linux x86_64; rv:125.0) Gecko/20100101 Firefox/125.0', 0, ['isFirefox'], 'Linux'],
    ['an unknown program', 'curl', 0, [], undefined],
  ])('knows %s', (_what, userAgent, maxTouchPoints, expected, system) => {
    // The service reads `navigator` anew on each call, so the stub has to last until the final
    // check.
    vi.stubGlobal('navigator', { userAgent, maxTouchPoints });
    const device = new ClientDeviceService();
    // `filter` keeps the order of `TESTS`, so the expected names have to follow it too.
    expect(TESTS.filter((test) => device[test]())).toEqual(expected);
    // Cases without a system leave its name unchecked.
    if (system) expect(device.getOSName()).toBe(system);
  });
});

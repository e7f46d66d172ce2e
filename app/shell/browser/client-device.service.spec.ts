import { vi } from 'vitest';

const TESTS = ['isSafari', 'isChrome', 'isFirefox', 'isOpera', 'isMobile', 'isAndroid', 'isIPad'] as const;
const MAC = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.4 Safari/605.1.15';
const PHONE = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/124.0.0.0 Mobile Safari/537.36';

describe('ClientDeviceService', () => {
  afterEach(() => vi.unstubAllGlobals());

  /** The parser reads the browser's name when the file loads. */
  async function open(userAgent: string, maxTouchPoints = 0) {
    vi.resetModules();
    vi.stubGlobal('navigator', { userAgent, maxTouchPoints });
    const { ClientDeviceService } = await import('./client-device.service');
    return new ClientDeviceService();
  }

  it.each([
    ['a Mac', MAC, 0, ['isSafari'], 'Mac OS 10.15.7'],
    ['a tablet that calls itself a Mac', MAC, 5, ['isSafari', 'isIPad'], 'Mac OS 10.15.7'],
    ['a phone', PHONE, 5, ['isChrome', 'isMobile', 'isAndroid'], 'Android 14'],
    ['a phone in capitals', PHONE.toUpperCase(), 5, ['isMobile', 'isAndroid'], undefined],
    ['a tablet', PHONE.replace('Pixel 8', 'SM-X910').replace(' Mobile', ''), 5, ['isChrome', 'isAndroid'], 'Android 14'],
    ['a computer', 'Mozilla/5.0 (X11; Linux x86_64; rv:125.0) Gecko/20100101 Firefox/125.0', 0, ['isFirefox'], 'Linux'],
    ['an unknown program', 'curl', 0, [], undefined],
  ])('knows %s', async (_what, userAgent, touchPoints, expected, system) => {
    const device = await open(userAgent, touchPoints);
    expect(TESTS.filter((test) => device[test]())).toEqual(expected);
    if (system) expect(device.getOSName()).toBe(system);
  });
});

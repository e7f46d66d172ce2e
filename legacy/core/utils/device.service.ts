/** What the legacy side asks about the browser and its device. */
export class DeviceService {
  static readonly $inject = ['$window'];

  private readonly browserName = browserName(this.$window.navigator.userAgent);

  constructor(private readonly $window: Window) {}

  get isMobile(): boolean {
    return /Mobile|Android|iP(ad|od|hone)|Fennec|mini/.test(this.$window.navigator.userAgent) || this.isiPad;
  }

  get isChrome(): boolean {
    return this.browserName === 'Chrome';
  }

  get isFirefox(): boolean {
    return this.browserName === 'Firefox';
  }

  get isSafari(): boolean {
    return this.browserName === 'Safari';
  }

  get isIOS(): boolean {
    return /iP(ad|hone|od)/.test(this.$window.navigator.platform) || this.isiPad;
  }

  get isAndroid(): boolean {
    return /android/i.test(this.$window.navigator.userAgent);
  }

  /** It calls itself a Macintosh, which has no touch screen. */
  get isiPad(): boolean {
    const { maxTouchPoints, userAgent } = this.$window.navigator;
    return userAgent.includes('Macintosh') && maxTouchPoints > 2;
  }
}

/** Other browsers call themselves by these names too, beside their own. */
function browserName(userAgent: string): string {
  if (/Edg|OPR|SamsungBrowser/.test(userAgent)) return '';
  if (/Firefox|FxiOS/.test(userAgent)) return 'Firefox';
  if (/Chrome|CriOS/.test(userAgent)) return 'Chrome';
  return /Safari/.test(userAgent) ? 'Safari' : '';
}

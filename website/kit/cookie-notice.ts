import { CookieService } from './cookie.service';

interface CookieNoticeOptions {
  showDelay: number;
  hideDelay: number;
  key: string;
  wrapper: HTMLElement | null;
  acceptBtn: HTMLElement | null;
}

/** Says once that the site uses cookies. */
export class CookieNotice {
  private readonly cookies = new CookieService();
  private readonly options: CookieNoticeOptions;

  constructor(options: Partial<CookieNoticeOptions> = {}) {
    this.options = {
      showDelay: 1000,
      hideDelay: 400,
      key: 'ls.custom-cookie',
      wrapper: document.getElementById('cookie'),
      acceptBtn: document.getElementById('cookie-accept'),
      ...options,
    };
    const { acceptBtn, key, showDelay, wrapper } = this.options;
    if (this.cookies.isKey(key)) {
      wrapper?.remove();
      return;
    }
    setTimeout(() => wrapper?.classList.add('shown'), showDelay);
    acceptBtn?.addEventListener('click', () => this.acceptCookies());
  }

  acceptCookies(): void {
    const { hideDelay, key, wrapper } = this.options;
    this.cookies.set(key, 'accepted', { expires: '180d' });
    wrapper?.classList.remove('shown');
    setTimeout(() => wrapper?.remove(), hideDelay);
  }
}

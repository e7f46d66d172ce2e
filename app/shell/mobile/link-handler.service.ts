import type { MobileBridge } from '@app/core/mobile/mobile-bridge';
import type { PhoneShell } from './phone-shell';

const HANDLED = 'js-mobile-link';
/** So long after the last change, links are looked for. */
const SCAN_DELAY = 100;
const BODY_DELAY = 500;

/** A web view has no tabs: what leaves the app opens in a browser within it, and its own pages open as the app's. */
export class LinkHandlerService implements Required<MobileBridge['linkHandler']> {
  private observer?: MutationObserver;
  private waiting?: ReturnType<typeof setTimeout>;

  constructor(private readonly shell: Pick<PhoneShell, 'addresses' | 'browser'>) {
    const openWindow = window.open;
    window.open = (address = '', ...rest) => {
      // Pages that scripts fill themselves. Nobody else could.
      if (/^(blob:|about:blank$|$)/.test(String(address))) return openWindow.call(window, address, ...rest);
      this.openLink(String(address));
      return null;
    };
    window.close = () => void this.shell.browser.close();
  }

  startListening(): void {
    if (!document.body) {
      this.waiting = setTimeout(() => this.startListening(), BODY_DELAY);
      return;
    }
    this.observer ??= new MutationObserver(() => {
      clearTimeout(this.waiting);
      this.waiting = setTimeout(takeLinks, SCAN_DELAY);
    });
    this.observer.observe(document.body, { childList: true, subtree: true });
  }

  stopListening(): void {
    clearTimeout(this.waiting);
    this.observer?.disconnect();
  }

  openLink(address: string): void {
    const { host, mobileConfig } = window.company;
    const own = ['#!/', '/', `https://home.${host}/`].find((start) => address.startsWith(start));
    // Two slashes lead to another host.
    if (own === undefined || address.startsWith('//')) return this.openBrowser(address);
    void this.shell.addresses.open(`${mobileConfig?.deep_link?.name}://${address.slice(own.length)}`);
  }

  openBrowser(address: string): void {
    void this.shell.browser.open(address);
  }
}

function takeLinks(): void {
  for (const link of document.querySelectorAll<HTMLAnchorElement>(`a[href^="http"]:not(.${HANDLED})`)) {
    link.classList.add(HANDLED);
    link.addEventListener('click', (event) => {
      event.preventDefault();
      window.open(link.href);
    });
  }
}

type Key = string | number;

/** Which of the page's three-dots menus is open: one at most. */
export class DotService {
  dots: Record<string, boolean> = {};

  set dotsIndex(key: Key) {
    this.dots[key] = false;
  }

  /** Opens a closed menu and closes all others. */
  dotClicked(key: Key): void {
    for (const stored of Object.keys(this.dots)) this.dots[stored] = DotService.isKeysEqual(key, stored) && !this.dots[stored];
  }

  clearDots(key: Key): void {
    delete this.dots[key];
  }

  /** Keys are kept as texts. */
  static isKeysEqual(given: Key, stored: string): boolean {
    return typeof given === 'string' ? given === stored : given === Number(stored);
  }
}

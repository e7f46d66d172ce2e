import type { UrlConfig } from '@uirouter/core';

export class RouterUrlUtil {
  /** People type addresses too: a stray "%" stays what it is. */
  static parseEmailFromUrl(text: string): string {
    try {
      return decodeURIComponent(text.replace(/%(?![\da-f]{2})/gi, '%25'));
    } catch {
      return text;
    }
  }

  /**
   * The address of a path for a whole page load. Behind a "#", as the phone apps have it, the page loads again only when
   * something before it changes.
   */
  static routerHref(location: Pick<UrlConfig, 'html5Mode' | 'baseHref' | 'hashPrefix'>, path: string): string {
    if (location.html5Mode()) return path;
    return `?rn=${Math.floor(Math.random() * 1_000_001)}${location.baseHref()}#${location.hashPrefix()}${path}`;
  }
}

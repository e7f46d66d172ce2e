/**
 * Returns what follows the first "#" of an address, or undefined without one.
 */
export class UrlAnchor {
  static getAnchor(address = location.href): string | undefined {
    return address.split('#')[1];
  }
}

/** Base of the classes that hold a feature's paths, as static members. */
export abstract class BaseRoute {
  /** Joins the parts that are there: empty texts, missing values, 0 and false are left out. */
  static buildURL(...parts: (string | number | boolean | null | undefined)[]): string {
    return parts.filter(Boolean).join('/');
  }
}

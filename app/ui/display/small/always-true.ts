/** For effects that act on every change of several signals: `if (alwaysTrue(this.filter(), this.page())) this.load()`. */
export const alwaysTrue = (..._values: unknown[]): boolean => true;

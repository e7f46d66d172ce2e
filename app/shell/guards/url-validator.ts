/** What a parameter of the address may be: one of an enum's values. */
export class UrlValidator {
  constructor(
    readonly key: string,
    readonly validator: Record<string, string | number>,
  ) {}

  isValid(value: unknown): boolean {
    // An enum of numbers also holds its names, under the numbers.
    const values = Object.keys(this.validator).filter((name) => Number.isNaN(Number(name)));
    return values.some((name) => String(this.validator[name]) === String(value));
  }
}

/** Stand in a state's data, for `UrlGuard`. */
export class UrlValidators {
  constructor(readonly validators: UrlValidator | UrlValidator[]) {}
}

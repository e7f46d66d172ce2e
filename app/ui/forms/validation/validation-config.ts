export class ValidationConfig {
  /** Milliseconds after the last change until a field shows what is wrong with it. */
  static readonly validationDebounce = 100;
  static readonly passwordMinLength = 8;
}

export class PhoneConstants {
  /** Characters of a stored number. */
  static readonly MAX_LENGTH = 16;
}

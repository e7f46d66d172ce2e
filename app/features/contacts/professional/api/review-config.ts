/** How landlords review the work of service pros. */
export class ReviewConfig {
  /** So many days it is possible, once the work is done. */
  static readonly DAY_OF_REVIEW_PERIOD = 14;
  static readonly MAX_RATE = 5;
}

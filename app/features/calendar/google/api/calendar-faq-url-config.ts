/**
 * Holds the path of the help article that the sync panels link to.
 */
export class CalendarFaqUrlConfig {
  static readonly SYNCHRONIZATION = '/faq/question/520';
}

export class GlobalSearchConfig {
  static readonly MIN_QUERY_LENGTH = 3;
  /** So many milliseconds after the last letter, the host is asked. */
  static readonly DEBOUNCE_TIME = 400;
  static readonly MAX_CHARACTERS = 100;
  static readonly DESKTOP_LIST_HEIGHT = 480;
}

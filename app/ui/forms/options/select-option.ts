/** One choice of a select or a tag list. */
export interface SelectOption<Key = string | number> {
  /** What the form holds. */
  key: Key;
  value: string;
  /** A second, smaller line in the list. */
  note?: string;
  /** By which a search finds it too. */
  words?: string;
  /** Markup that the list shows instead of the value. It is sanitised, and style attributes go with it. */
  html?: string;
  /** The heading under which the option stands. */
  group?: string;
}

/** What the frame of public pages gets, as markup that is safe to be shown. */
export interface PublicPage {
  readonly head: string;
  readonly body: string;
  /** Of its buttons. */
  readonly color: string;
  /** For its scripts, as the text of an attribute. */
  readonly config: string;
}

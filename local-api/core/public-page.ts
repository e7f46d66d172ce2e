/** What the frame of public pages gets, as markup that is safe to be shown. */
export interface PublicPage {
  readonly head: string;
  readonly body: string;
  /** The colour of its buttons. */
  readonly color: string;
  /** For its scripts, as the text of an attribute. */
  readonly config: string;
}

/** When not even the frame can be made: the address is broken, or the page itself. */
export const BROKEN_PAGE: PublicPage = {
  head: '<title>This page can’t be shown</title>',
  body: `<main class="page" id="content"><section class="notice">
    <h1>This page can’t be shown</h1>
    <p>Please check the address, or try again later.</p>
    <a class="button primary" href="/">Go to the first page</a>
  </section></main>`,
  color: '#338033',
  config: '{}',
};

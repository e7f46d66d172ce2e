/*
 * Puts the common frame around a public page: head, header with navigation, content, footer and
 * cookie notice. The caller hands over content and navigation as data, and frame returns the
 * finished texts together with the color and the configuration for the browser's scripts. A page
 * that can't be shown is built in the same way and wrapped by missing into a refusal with status
 * 404, which is for the caller to throw.
 */
import { toTypedText } from '@app/features/messenger/api/message-text';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { Refusal } from '../../core/errors';
import { readHost } from '../../core/host';
import { type Markup, html } from '../../core/markup';
import type { PublicPage } from '../../core/public-page';
import { isProtected } from '../accounts/captcha';
import { pageLink } from '../accounts/email-codes';
import { organizationNamed } from '../configuration/organizations';
import { icon } from './icons';

export interface NavigationEntry {
  label: string;
  link: string;
  isCurrent?: boolean;
}

interface Framed {
  /** Whose page it is. */
  name: string;
  logo?: Markup;
  /** Beside the title, in the browser's tab. */
  favicon?: string;
  color: string;
  navigation: readonly NavigationEntry[];
  title: string;
  /**
   * May contain markup. Tags and &nbsp; become spaces before the text is shortened, so that
   * paragraphs don't run together: <p>One</p><p>Two</p> gives "One Two", cut after 160 characters.
   */
  description?: string | null;
  image?: string | null;
  /** The one address of what stands here, wherever else it is found. */
  canonical?: string;
  /** Fills the window below the header, as a map does. */
  isWhole?: boolean;
  content: Markup;
  footer?: Markup;
}

/** Of a text with markup, what search engines and messengers show. */
const short = (markup: string): string =>
  toTypedText(markup.replace(/<[^<>]*>|&nbsp;/g, ' '))
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, 160);

/** Around every public page. */
export function frame(
  call: Call,
  { name, logo, favicon = '/favicon.ico', color, navigation, title, description, image, canonical, isWhole, content, footer }: Framed,
): PublicPage {
  // May be undefined, hence the optional steps to support_email below. JSON.stringify leaves an
  // undefined value out, so scripts can't count on that key.
  const brand = organizationNamed(call.store, readHost(call.asked.host).organization);
  const config = {
    home_url: pageLink(call, '/'),
    api_url: call.origin,
    public_path: '/',
    mapbox_token: 'local',
    support_email: brand?.config.general?.emails?.support,
    is_protected: isProtected(call),
  };
  // Kept as a list since the entries are shown twice, in the header and as items of the mobile
  // menu.
  const entries = navigation.map(
    ({ label, link, isCurrent }) =>
      html`<a class="menu-link header-link${isCurrent ? ' is-active' : ''}" href="${link}" ${isCurrent && html` aria-current="page"`}
        >${label}</a
      >`,
  );
  // Both links are in the markup whoever asks. They are one piece, so the mobile menu holds them
  // in a single item.
  const signIn = html`
    <a class="button sign-in" href="${pageLink(call, '/login')}">Sign in</a
    ><a class="button to-account" href="${pageLink(call, '/')}">My account</a>
  `;
  // A title equal to the name stands alone, otherwise the name follows it, as in "Contact · Oak
  // House". Tags for a missing or empty description, image or canonical address are left out
  // altogether.
  const head = html`
    <title>${title === name ? name : `${title} · ${name}`}</title>
    <link rel="icon" href="${favicon}" />
    ${description && html`<meta name="description" content="${short(description)}" /><meta property="og:description" content="${short(description)}" />`}
    <meta property="og:title" content="${title}" />
    ${image && html`<meta property="og:image" content="${image}" />`}
    ${canonical && html`<link rel="canonical" href="${canonical}" /><meta property="og:url" content="${canonical}" />`}
  `;
  // A whole page loses the footer and the link back to the top, so a footer passed along with
  // isWhole is not shown. The year comes from the time of the call, in UTC. The ids content,
  // header and mobile-menu are targets of links and attributes in this same markup.
  const body = html`
    <a class="skip" href="#content">Skip to the content</a>
    <header class="m-header" id="header">
      <div class="page">
        <a class="brand" href="/">${logo}<b>${name}</b></a>
        <nav class="header-links" aria-label="Main">${entries}${signIn}</nav>
        <button class="burger" id="mobile-menu-burger" type="button" aria-label="Menu" aria-controls="mobile-menu" aria-expanded="false">
          ${icon('System/menu-line')}${icon('System/close-line')}
        </button>
      </div>
      <nav class="m-mobile-menu" id="mobile-menu" aria-label="Menu">
        <ul class="nav-list mobile">
          ${[...entries, signIn].map((entry) => html`<li>${entry}</li>`)}
        </ul>
      </nav>
    </header>
    <main class="${isWhole ? 'whole' : 'page'}" id="content">${content}</main>
    ${
      !isWhole &&
      html`<footer class="site-footer">
          <div class="page"><span>© ${new Date(call.time).getUTCFullYear()} ${name}</span>${footer}</div>
        </footer>
        <a class="go-up" href="#header" aria-label="Back to the top" data-scroll-to="header">${icon('Arrows/arrow-up-line')}</a>`
    }
    <aside class="cookie" id="cookie" aria-label="Cookies">
      <p>Cookies remember your sign-in and choices.</p>
      <button class="button" id="cookie-accept" type="button">Accept</button>
    </aside>
  `;
  // The configuration is JSON escaped for HTML, since its quotes would otherwise end an attribute
  // it is placed in. Reading it back takes unescaping first, which a browser does for attributes,
  // and then parsing.
  return { head: head.text, body: body.text, color, config: escapeHtml(JSON.stringify(config)) };
}

/** A page that says why there is none. */
export const missing = (page: PublicPage): Refusal => new Refusal(404, page);

/**
 * Only the content: it still has to go through a frame. The last part is for a link or button that
 * leads on, and may be left out.
 */
export const notice = (title: string, text: string, next?: Markup): Markup => html`
  <section class="notice">
    <h1>${title}</h1>
    <p>${text}</p>
    ${next}
  </section>
`;

/*
 * Turns a title and some markup into a full public page, with the name, color and logo of the
 * organization whose host was asked. wwwPage does that work, and missingPage sends a notice
 * through the same frame before marking the page as missing.
 */
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { readHost } from '../../core/host';
import { type Markup, html } from '../../core/markup';
import type { PublicPage } from '../../core/public-page';
import { organizations } from '../configuration/organizations';
import { frame, missing, notice } from './frame';

/**
 * An organization without an entry here gets #486581 in wwwPage.
 */
const colors: Readonly<Record<string, string>> = { [CompanyId.Keystead]: '#338033', [CompanyId.Dormly]: '#4a45c4' };

interface Shown {
  title: string;
  description?: string | null;
  image?: string | null;
  canonical?: string;
  isWhole?: boolean;
  isSearch?: boolean;
  content: Markup;
}

/** A page of the service itself. */
export function wwwPage(call: Call, { isSearch, ...shown }: Shown): PublicPage {
  // A host without an organization gets the Keystead page. The key needs a row in organizations,
  // since reading config below throws where none is found.
  const organization = readHost(call.asked.host).organization ?? CompanyId.Keystead;
  const { name } = call.store.all(organizations).find(({ key }) => key === organization)!.config;
  return frame(call, {
    ...shown,
    name,
    color: colors[organization] ?? '#486581',
    logo: html`<img src="/brand/${organization}/icon.svg" alt="" width="34" height="34" />`,
    navigation: [{ label: 'Find a rental', link: '/rentals', isCurrent: isSearch }],
  });
}

/** A text that is read from top to bottom. */
export const reading = (content: Markup): Markup => html`<article class="reading">${content}</article>`;

export const missingPage = (call: Call, title: string, text: string) =>
  missing(wwwPage(call, { title, content: notice(title, text, html`<a class="button primary" href="/rentals">Find a rental</a>`) }));

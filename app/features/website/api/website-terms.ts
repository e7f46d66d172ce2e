/** Which pages a landlord's site has. */
export enum WebsiteLayout {
  /** The homes alone. */
  Basic = 'basic',
  /** A page about the landlord, and one with a contact form, besides. */
  Extended = 'extended',
}

/** The colour of its buttons. White words can be read on each. */
export const websiteThemes = {
  green: '#2d782d',
  teal: '#0f6f6a',
  blue: '#22609f',
  violet: '#6544b0',
  red: '#b3313c',
  amber: '#97520f',
  slate: '#334e68',
} as const;

export type WebsiteTheme = keyof typeof websiteThemes;

export const SUBDOMAIN_LENGTH = { min: 2, max: 31 } as const;
/** Of contact persons, and of offices. */
export const CONTACTS_MAX = 10;
export const GALLERY_MAX = 20;
export const TITLE_MAX = 100;
export const DESCRIPTION_MAX = 5000;

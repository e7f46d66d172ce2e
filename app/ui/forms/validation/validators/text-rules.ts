import { CardFormatHelper } from '../../masks/card/card-format.helper';

/** What "Must be a valid …" and its like mean; each rule judges a text that is not empty. */

export const hasOnlyLetters = (text: string): boolean => /^\p{L}+$/u.test(text);

/** Typed names too, so blanks pass. */
export const hasOnlyNameCharacters = (text: string): boolean => /^[\p{Script=Latin}0-9 .'’-]+$/u.test(text);

/** Of one person, as bureaus write it: not "Smith, Jr." nor "Robert (Bob)". */
export const isPersonName = (text: string): boolean => /^\p{L}[\p{L}\p{M}'’ .-]+$/u.test(text.trim());

export const isEin = (text: string): boolean => /^\d{2}-?\d{7}$/.test(text);

/** The numbers that are never given out are refused. */
export const isSsn = (text: string): boolean => /^(?!000|666|9)\d{3}-?(?!00)\d{2}-?(?!0000)\d{4}$/.test(text);

/** Canada's number carries a check digit. */
export const isSin = (text: string): boolean => {
  const digits = text.replace(/[\s-]/g, '');
  return digits.length === 9 && CardFormatHelper.luhnCheck(digits);
};

const siteAddress = (text: string): URL | null => {
  const address = /^https?:\/\//i.test(text) ? text : `https://${text}`;
  const url = !/\s/.test(text) && URL.canParse(address) ? new URL(address) : null;
  return url && !url.username && /^([^.]+\.)+[a-z][a-z0-9-]+$/.test(url.hostname) ? url : null;
};

export const isSiteAddress = (text: string): boolean => siteAddress(text) !== null;

/** An address on one of the domains that names a page there. */
export const isProfileOn =
  (...domains: string[]) =>
  (text: string): boolean => {
    const url = siteAddress(text);
    return !!url && url.pathname.length > 1 && domains.some((domain) => `.${url.hostname}`.endsWith(`.${domain}`));
  };

export const isYoutubeVideo = (text: string): boolean => {
  const url = siteAddress(text);
  const site = url?.hostname.replace(/^(www|m|music)\./, '');
  const video =
    site === 'youtu.be'
      ? url?.pathname.slice(1)
      : site === 'youtube.com' || site === 'youtube-nocookie.com'
        ? (url?.searchParams.get('v') ?? url?.pathname.match(/^\/(?:embed|shorts|live|v)\/([^/]+)/)?.[1])
        : undefined;
  return /^[\w-]{11}$/.test(video ?? '');
};

/**
 * Extracts the video id from the various forms of YouTube links, and builds the plain watch
 * address from it.
 */
const SITE = /^(?:(?:https?:)?\/\/)?(?:(?:www|m)\.)?/.source;
const PATHS = /(?:[^/?#]+\/[^/?#]+\/|(?:v|e|embed|shorts|live)\/|[^?#]*\?(?:[^#]*&)?v=)/.source;
/**
 * The lookahead refuses a twelfth id character: a longer id is no match, instead of being cut to
 * eleven.
 */
const LINK = new RegExp(`${SITE}(?:youtube(?:-nocookie)?\\.com/${PATHS}|youtu\\.be/)([\\w-]{11})(?![\\w-])`, 'i');

export const youtubeId = (link: string | null | undefined): string | null => LINK.exec(link?.trim() ?? '')?.[1] ?? null;

/** Where the video is played, whatever else the link holds. */
export function youtubeWatchUrl(link: string | null | undefined): string | null {
  const id = youtubeId(link);
  return id && `https://www.youtube.com/watch?v=${id}`;
}

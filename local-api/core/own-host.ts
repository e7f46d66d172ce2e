import type { IncomingMessage } from 'node:http';
import type { Call } from './call';

const PREFIX = '/api';
const FORWARDED = 'x-forwarded-prefix';

/** Below "localhost" Safari takes the cookies of the API's host for a third party's, and drops them. */
const isSafari = (agent: string): boolean => /Safari\//.test(agent) && !/Chrom/.test(agent);

/** Where the browser that asks finds the API: at its page's own host if it would forget the session otherwise. */
export const apiAddress = ({ asked, origin }: Pick<Call, 'asked' | 'origin'>): string =>
  isSafari(String(asked.headers['user-agent'])) ? `${origin.replace('//api.', '//app.')}${PREFIX}` : origin;

/** Turns a request below "/api" of a page's host into one for the API. */
export function forward(request: IncomingMessage): boolean {
  if (!request.url!.startsWith(`${PREFIX}/`)) return false;
  request.url = request.url!.slice(PREFIX.length);
  request.headers.host = request.headers.host!.replace(/^app/, 'api');
  request.headers[FORWARDED] = PREFIX;
  return true;
}

/** What stands before the API's paths, as the browser sees them. */
export const prefixOf = ({ headers }: Call['asked']): string => (headers[FORWARDED] === PREFIX ? PREFIX : '');

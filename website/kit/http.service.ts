/*
 * Sends requests to the API host and turns a lost connection or a refusal into an answer whose
 * `message` can be shown. The three public methods end in ask, and post first adds the captcha
 * proof when it is given an action. Callers therefore look at `message` to tell failure from
 * success.
 */
import type { CaptchaAction } from './captcha-action';
import { provenHuman } from './proven-human';
import { HttpErrorCheck, type ErrorAnswer } from './http-error-check';
import { websiteStore } from './website-store';

export type Answer<Data> = Data & ErrorAnswer;

const UNANSWERED = 'Our servers don’t answer. Please check your connection, and try again.';
const FAILED = 'Something went wrong on our side. Please try again in a moment.';
const REFUSED = 'This could not be sent. Please check what you have entered, and try again.';

function deniedText(): string {
  const { support_email: email } = websiteStore.get('appConfig');
  return `Access denied due to suspicious activity.${email ? ` Please contact us at ${email} if you believe that’s a mistake.` : ''}`;
}

/** The way to the API host, for visitors: without cookies. A refusal is an answer with a `message`. */
export class HttpService {
  static get<Data>(path: string): Promise<Answer<Data>> {
    return HttpService.ask('GET', path);
  }

  static async post<Data>(path: string, body: object, action?: CaptchaAction): Promise<Answer<Data>> {
    try {
      // The proof is awaited within the try, so captcha settings or a script that fail to load
      // also end as UNANSWERED. Its fields come last and win over equal names in the body.
      return await HttpService.ask('POST', path, { ...body, ...(action && (await provenHuman(action))) });
    } catch {
      return { message: UNANSWERED } as Answer<Data>;
    }
  }

  static put<Data>(path: string, body: object): Promise<Answer<Data>> {
    return HttpService.ask('PUT', path, body);
  }

  private static async ask<Data>(method: string, path: string, body?: object): Promise<Answer<Data>> {
    // A full address, such as that of a next page, is taken as it is.
    const address = /^https?:/.test(path) ? path : `${websiteStore.get('appConfig').api_url}${path}`;
    let answer: Response;
    try {
      answer = await fetch(address, {
        method,
        credentials: 'omit',
        ...(body && { body: JSON.stringify(body), headers: { 'content-type': 'application/json' } }),
      });
    } catch {
      return { message: UNANSWERED } as Answer<Data>;
    }
    // A body that is empty or no JSON counts as {}: a 204 is then a success without data, and a
    // 502 with an HTML page still gets a text below.
    const data: unknown = await answer.json().catch(() => ({}));
    if (answer.ok) return data as Answer<Data>;
    const refusal = HttpErrorCheck.isHttpErrorResponse({ data }) ? (data as ErrorAnswer) : {};
    if (refusal.errors?.['g-recaptcha-response']?.length) return { message: deniedText() } as Answer<Data>;
    // The host's own message wins, unless it is empty. Otherwise the status decides: 422 gives
    // REFUSED, 503 gives FAILED.
    return { ...refusal, message: refusal.message || (answer.status < 500 ? REFUSED : FAILED) } as Answer<Data>;
  }
}

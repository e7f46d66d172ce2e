/** An answer other than 200. The client shows `message`, and `errors` beside the fields that they name. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super((body as { message?: string })?.message ?? `Answered with ${status}`);
  }
}

/** A reload of the code leaves two classes of that name, so `instanceof` won't do. */
export const isRefusal = (error: unknown): error is Refusal => error instanceof Error && 'status' in error && 'body' in error;

/** No fault of whatever was to be saved: it can be done later. */
export const isDiskFull = (error: unknown): boolean => (error as NodeJS.ErrnoException).code === 'ENOSPC';

export const invalid = (errors: Record<string, string>, message = 'Please check the marked fields.'): Refusal =>
  new Refusal(422, { message, errors: Object.fromEntries(Object.entries(errors).map(([field, text]) => [field, [text]])) });

export const forbidden = (message = 'You are not allowed to do this.', code?: string): Refusal => new Refusal(403, { message, code });

export const notFound = (message = 'This record does not exist.'): Refusal => new Refusal(404, { message });

/** For tokens alone: the client renews its token and asks again. */
export const signedOut = (message = 'Your session has ended. Please sign in again.'): Refusal => new Refusal(401, { message });

/** The client asks for something that nobody has declared: either it is wrong, or it has yet to be built here. */
export const unanswered = (what: string): Refusal => new Refusal(501, { message: `The local API does not know ${what}.` });

/** No token could be had, so the request was not sent. */
export class CaptchaError extends Error {
  constructor(cause: Error) {
    super(`Error executing: ${cause.message}`, { cause });
  }
}

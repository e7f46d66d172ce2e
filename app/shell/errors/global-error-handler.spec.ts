/*
 * Feeds the global handler thrown values in the shapes in which they arrive and watches
 * `console.error`. The first table expects the innermost cause to be logged, the second expects
 * silence about failed requests. Each case restores the console at its end, so the spy doesn't
 * reach the next one.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { GlobalErrorHandler } from './global-error-handler';

const cause = new Error('cause');
const failed = new HttpErrorResponse({ status: 422, error: { message: 'Taken' } });

// In the third case two wrappings come off, first `rejection` and then `originalError`.
it.each([
  ['a plain error', cause],
  ['a text', 'cause'],
  [
    'a rejection that holds a wrapped error',
    Object.assign(new Error(), { rejection: Object.assign(new Error(), { originalError: cause }) }),
  ],
  ['an event', { error: cause }],
])('logs the cause of %s', (_case, thrown) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  new GlobalErrorHandler().handleError(thrown);
  expect(log).toHaveBeenCalledWith('ERROR', thrown === 'cause' ? 'cause' : cause);
  log.mockRestore();
});

it.each([
  ['as it came', failed],
  ['that nobody awaited', Object.assign(new Error(), { rejection: failed })],
  ['of the legacy side', { status: 422, data: { errors: { email: ['Taken'] } } }],
])('keeps silent about a failed request %s', (_case, thrown) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  new GlobalErrorHandler().handleError(thrown);
  expect(log).not.toHaveBeenCalled();
  log.mockRestore();
});

import { HttpErrorResponse } from '@angular/common/http';
import { EnvironmentInjector, createEnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NotifyService } from '../../notify/notify.service';
import { AutoSave } from './auto-save';

/**
 * Has to match the interval in auto-save.ts, which is not exported. With a shorter one here, a
 * single wait would end before the next turn.
 */
const INTERVAL = 30_000;
const refusal = (status: number) => new HttpErrorResponse({ status, error: { message: `Refused ${status}` } });

/** A page on which somebody writes, in front of a host that answers when the test says so. */
function openPage() {
  // Comes before start(), so that the interval is set on the fake clock and not on the real one.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const notices: string[] = [];
  const tell = (message: string) => {
    notices.push(message);
    // Takes the notice out of the list again, so notices holds just what is still open.
    return { close: () => notices.splice(notices.indexOf(message), 1) };
  };
  const page = createEnvironmentInjector(
    [{ provide: NotifyService, useValue: { success: tell, error: tell, clear: () => undefined } }],
    TestBed.inject(EnvironmentInjector),
  );
  const state = { text: '', saved: '' };
  const requests: { text: string; answer: (error?: Error) => Promise<unknown> }[] = [];
  // The text is fixed when take is called, not when the request goes out. Calling the returned
  // function again therefore repeats the same text, as a retry needs.
  const take = () => {
    const { text } = state;
    return () =>
      new Promise<string>((resolve, reject) =>
        requests.push({
          text,
          // Marks as saved the text of this request. If state.text has moved on since, the page
          // still counts as changed.
          answer: (error) => {
            if (error) reject(error);
            else resolve((state.saved = text));
            // Lets the promise callbacks that follow the answer run, so a test can check the next
            // request right after awaiting it.
            return vi.advanceTimersByTimeAsync(0);
          },
        }),
      );
  };
  // AutoSave calls inject() while it is constructed, and its DestroyRef is that of this injector,
  // so page.destroy() ends it.
  const autoSave = runInInjectionContext(page, () => new AutoSave({ isChanged: () => state.text !== state.saved, take }));
  autoSave.start();
  return {
    autoSave,
    notices,
    page,
    requests,
    state,
    wait: () => vi.advanceTimersByTimeAsync(INTERVAL),
    sent: () => requests.map(({ text }) => text),
  };
}

it('sends what has changed, one request at a time, and the next one with the newest text', async () => {
  const { autoSave, notices, requests, sent, state, wait } = openPage();
  await wait();
  state.text = 'One';
  await wait();
  state.text = 'One two';
  await wait();
  // Queued behind 'One', which is still open. It takes its text once that is answered, hence 'One
  // two three' and not 'One two'.
  const pressed = autoSave.save();
  state.text = 'One two three';
  expect(sent()).toEqual(['One']);

  await requests[0]!.answer();
  expect(sent()).toEqual(['One', 'One two three']);
  await requests[1]!.answer();
  expect(await pressed).toBe('One two three');
  await wait();
  // One notice for two requests: saveChanges tells of its own success, while a direct save()
  // leaves that to its caller.
  expect([sent().length, notices]).toEqual([2, ['Changes have been saved']]);
});

it('saves at once when its user goes to another tab, which may end the session', async () => {
  const { requests, sent, state } = openPage();
  window.dispatchEvent(new Event('blur'));
  state.text = 'One';
  // The first blur found nothing changed. This one starts a save, and the visibilitychange after
  // it is skipped because that save is still waiting.
  window.dispatchEvent(new Event('blur'));
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.advanceTimersByTimeAsync(0);
  expect(sent()).toEqual(['One']);
  await requests[0]!.answer();
});

it.each([
  ['tries again after a failure', 500, 2],
  ['stops for good once somebody else has changed the record', 409, 1],
  ['stops once the record is deleted', 404, 1],
])('%s', async (_what, status, count) => {
  const { autoSave, notices, requests, sent, state, wait } = openPage();
  state.text = 'One';
  await wait();
  await requests[0]!.answer(refusal(status));
  // Starting again must not revive it after 409 or 404. After 500 the turns still run, so this
  // call adds no second set of them.
  autoSave.start();
  await wait();
  expect([sent().length, notices]).toEqual([count, [`Refused ${status}`]]);
});

it('repeats what was not answered before it sends what was typed since', async () => {
  const { notices, requests, sent, state, wait } = openPage();
  state.text = 'One';
  await wait();
  state.text = 'One two';
  // Status 0 means that no answer came, so the host may or may not have stored 'One'. The next
  // turn repeats it, and 'One two' follows once that succeeds, which also closes the failure
  // notice.
  await requests[0]!.answer(refusal(0));
  await wait();
  await requests[1]!.answer();
  await requests[2]!.answer();
  await wait();
  expect([sent(), notices]).toEqual([['One', 'One', 'One two'], ['Changes have been saved']]);
});

it('ends with the page', async () => {
  const { page, sent, state, wait } = openPage();
  state.text = 'One';
  page.destroy();
  await wait();
  expect(sent()).toEqual([]);
});

/*
 * Checks which mark a request bears when a `Sending` is run several times: the same one as long as
 * no try has completed, a new one afterwards. Requests are failed with a network error to stand
 * for a try whose outcome is unknown. The marks are read from the header of the caught requests,
 * so the path from `run` to the outgoing request is covered too.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { API, setUpCoreHttp } from '../testing/core-http-testing';
import { ApiService } from './api.service';
import { Sending } from './sending';

const MARK = 'Idempotency-Key';

function setUp() {
  const { host } = setUpCoreHttp();
  const api = TestBed.inject(ApiService);
  /** Gives the mark of the request. */
  const send = async (form: Sending, title: string, isAnswered = false) => {
    // `run` subscribes at once, so the request can be caught on the next line. A failed try must
    // not reject here, as only its mark is of interest.
    const end = form.run(() => api.post('/notes', { title })).catch(() => undefined);
    const request = host.expectOne(`${API}/notes`);
    if (isAnswered) request.flush({});
    else request.error(new ProgressEvent('error'));
    await end;
    return request.request.headers.get(MARK);
  };
  return { api, host, send };
}

// The access token that one test stores would otherwise be sent by the tests after it.
afterEach(() => localStorage.clear());

it('marks as the same what a form sends until it is answered, also when its text has changed', async () => {
  const { send } = setUp();
  const form = new Sending();
  const first = await send(form, 'Lift');
  expect(first).toMatch(/.{20}/);
  // The items are awaited from left to right: "Elevator" fails and takes over the only mark of
  // that address, then "Lift" bears it once more and succeeds.
  expect([await send(form, 'Elevator'), await send(form, 'Lift', true)]).toEqual([first, first]);
  // The success made the form forget its mark, and another form never shares one, so three
  // different marks are expected.
  const others = [await send(form, 'Lift'), await send(new Sending(), 'Lift')];
  expect(new Set([first, ...others]).size).toBe(3);
});

it('takes another text for another message', async () => {
  const { send } = setUp();
  const sender = new Sending(true);
  const first = await send(sender, 'Hello');
  expect(await send(sender, 'Hello')).toBe(first);
  expect(await send(sender, 'Good morning')).not.toBe(first);
});

it('keeps the mark through the steps of a wizard that are taken once more', async () => {
  const { send } = setUp();
  const wizard = new Sending();
  const first = await send(wizard, 'Lift');
  // This run completes without sending anything. Completing drops only the marks of its own
  // requests, so that of the failed "Lift" is kept.
  await wizard.run(() => Promise.resolve());
  expect(await send(wizard, 'Elevator')).toBe(first);
});

it('knows what an earlier try has sent when the last one ended before it', async () => {
  const { api, host } = setUp();
  const form = new Sending();
  const marks: (string | null)[] = [];
  // The second try ends at the check with a 422 and never reaches `/notes`. Its mark must outlast
  // that try to be found in the third.
  for (const isChecked of [true, false, true]) {
    const end = form
      .run(async () => {
        await firstValueFrom(api.post('/notes/check', {}));
        await firstValueFrom(api.post('/notes', {}));
      })
      .catch(() => undefined);
    host.expectOne(`${API}/notes/check`).flush({}, isChecked ? undefined : { status: 422, statusText: 'Unprocessable' });
    // Lets the awaited check settle, so that the second post has gone out before the next line
    // looks for it.
    await new Promise((resolve) => setTimeout(resolve));
    // `match` gives an empty list in the second try, where `expectOne` would throw.
    for (const { request } of host.match(`${API}/notes`).map((sent) => (sent.error(new ProgressEvent('error')), sent))) {
      marks.push(request.headers.get(MARK));
    }
    await end;
  }
  expect(marks).toEqual([expect.any(String), marks[0]]);
});

it('tells apart what is sent twice on purpose, in each try alike', async () => {
  const { api, host } = setUp();
  const form = new Sending();
  const marks: (string | null)[] = [];
  for (let tries = 0; tries < 2; tries++) {
    // Both requests are alike in method, address and body. The second is kept under a longer key,
    // with " again" at its end, and so gets a mark of its own that the next try finds in the same
    // order.
    const end = form.run(() => Promise.all([1, 2].map(() => firstValueFrom(api.post('/keys', {}))))).catch(() => undefined);
    for (const request of host.match(`${API}/keys`)) {
      marks.push(request.request.headers.get(MARK));
      request.error(new ProgressEvent('error'));
    }
    await end;
  }
  expect(marks.slice(2)).toEqual(marks.slice(0, 2));
  expect(new Set(marks).size).toBe(2);
});

it('keeps the mark when the access token had to be renewed', async () => {
  localStorage.setItem('access_token', 'old');
  const { api, host } = setUp();
  const end = new Sending().run(() => api.post('/notes', {}));
  const first = host.expectOne(`${API}/notes`);
  // By another tab.
  localStorage.setItem('access_token', 'new');
  first.flush({}, { status: 401, statusText: 'Unauthorized' });
  // The 401 leads to a second request within the same run, and it has to bear the first one's
  // mark.
  const second = host.expectOne(`${API}/notes`);
  second.flush({});
  await end;
  expect(second.request.headers.get(MARK)).toBe(first.request.headers.get(MARK));
});

it('waits for the host until it has answered, and not while a user reads what follows', async () => {
  const { api, host } = setUp();
  const form = new Sending();
  let close!: () => void;
  const end = form.run(async () => {
    await firstValueFrom(api.post('/notes', {}));
    await new Promise<void>((resolve) => (close = resolve));
  });
  expect(form.isWaiting).toBe(true);
  host.expectOne(`${API}/notes`).flush({});
  // Gives the callback time to reach its second promise. Until then `close` has no value and
  // couldn't be called.
  await new Promise((resolve) => setTimeout(resolve));
  expect(form.isWaiting).toBe(false);
  close();
  await end;
});

import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { RefreshAccessService } from '../auth/refresh-access.service';
import { API, setUpCoreHttp } from '../testing/core-http-testing';
import { TokenWorkerService } from './token-worker.service';
import { TokenWorkerMessageType, type WorkerMessage, WorkerMessageType } from './worker-message';

const { Created, Disconnect, Error: Failure } = WorkerMessageType;
const { RefreshToken, TokenAvailable } = TokenWorkerMessageType;

/** A page beside a worker that answers as told, or not at all. */
function setUp(answers: Partial<Record<string, WorkerMessage>>) {
  const said: WorkerMessage['type'][] = [];
  class PlayedWorker {
    readonly port = {
      onmessage: (_event: { data: WorkerMessage }) => undefined,
      postMessage: ({ type }: WorkerMessage) => {
        said.push(type);
        const data = answers[type!];
        if (data) queueMicrotask(() => this.port.onmessage({ data }));
      },
      close: () => undefined,
    };
  }
  vi.stubGlobal('SharedWorker', PlayedWorker);
  localStorage.setItem('access_token', 'old');
  const handleError = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: ErrorHandler, useValue: { handleError } }] });
  const { host } = setUpCoreHttp({ id: 1 });
  const renew = () => firstValueFrom(TestBed.inject(RefreshAccessService).token());
  const renewByPage = async () => {
    const renewed = renew();
    (await vi.waitFor(() => host.expectOne(`${API}/auth/token`))).flush({ access_token: 'own' });
    return renewed;
  };
  return { said, handleError, client: TestBed.inject(TokenWorkerService), renew, renewByPage, host };
}

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  localStorage.clear();
});

it('leaves the worker with the page, and is back when the browser restores the page', async () => {
  const { client, said, renewByPage } = setUp({ [Created]: { type: Created } });
  expect(await client.init()).toBe(true);
  dispatchEvent(new Event('pagehide'));
  expect(said).toEqual([Created, Disconnect]);
  expect(await renewByPage()).toBe('own');

  dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  await vi.waitFor(() => expect(client.isConnected$.value).toBe(true));
  expect(said).toEqual([Created, Disconnect, Created]);
});

it('has the token renewed by the worker, and fails with 401 only when the API host refuses', async () => {
  const answers: Partial<Record<string, WorkerMessage>> = { [Created]: { type: Created } };
  const { client, renew, host } = setUp(answers);
  await client.init();
  for (const status of [401, 0]) {
    answers[RefreshToken] = { type: Failure, message: 'Failed', status };
    await expect(renew()).rejects.toMatchObject({ status });
  }
  answers[RefreshToken] = { type: TokenAvailable, message: { access_token: 'new' } };
  expect(await renew()).toBe('new');
  expect(localStorage.getItem('access_token')).toBe('new');
  host.verify();
});

it('does without a worker where the browser allows none', async () => {
  const { client, handleError, renewByPage } = setUp({});
  vi.stubGlobal('SharedWorker', function () {
    throw new DOMException('Denied', 'SecurityError');
  });
  expect(await client.init()).toBe(false);
  expect(handleError).toHaveBeenCalledTimes(1);
  expect(await renewByPage()).toBe('own');
});

it('does without a worker that never answers, and without one that has fallen silent', async () => {
  vi.useFakeTimers();
  const dead = setUp({});
  const started = dead.client.init();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(await started).toBe(false);
  expect(dead.handleError).toHaveBeenCalledTimes(1);
  expect(await dead.renewByPage()).toBe('own');

  TestBed.resetTestingModule();
  const silent = setUp({ [Created]: { type: Created } });
  await silent.client.init();
  const renewed = silent.renewByPage();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await renewed).toBe('own');
});

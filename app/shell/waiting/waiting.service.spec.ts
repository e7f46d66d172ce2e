/*
 * Checks what becomes of the waiting tab for each kind of answer, with `window.open` and the HTTP
 * backend replaced by fakes. A test starts `print`, lets `answer` flush the one pending request
 * and only then awaits the promise, which cannot settle before.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { WaitingService } from './waiting.service';

describe('WaitingService', () => {
  const tab = { close: vi.fn(), location: { replace: vi.fn() } };
  let service: WaitingService;
  // The service asks for a blob, so the body is wrapped in one. Its type decides whether the
  // service reads it as JSON or takes it as the file.
  const answer = (body: object, type = 'application/json', options = {}) =>
    TestBed.inject(HttpTestingController)
      .expectOne((request) => request.url === '/payments/5/print')
      .flush(new Blob([JSON.stringify(body)], { type }), options);

  beforeEach(() => {
    // `tab` is shared by the tests, and calls left from an earlier one would break the
    // `not.toHaveBeenCalled` checks.
    vi.clearAllMocks();
    vi.spyOn(window, 'open').mockReturnValue(tab as unknown as Window);
    // The test's page has none.
    URL.createObjectURL = () => 'blob:file';
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting()],
    });
    service = TestBed.inject(WaitingService);
  });

  it.each([
    ['the address of the file', { file_url: 'https://files.test/5.pdf' }, 'application/json', 'https://files.test/5.pdf'],
    ['the file itself', {}, 'application/pdf', 'blob:file'],
  ])('shows it in the waiting tab when the host answers with %s', async (_what, body, type, address) => {
    const printed = service.print('/payments/5/print');
    expect(window.open).toHaveBeenCalledWith('/waiting', '_blank');
    answer(body, type);
    await printed;
    expect(tab.location.replace).toHaveBeenCalledExactlyOnceWith(address);
    expect(tab.close).not.toHaveBeenCalled();
  });

  // Neither case may yield an address: the 404 becomes `undefined` in `getAddress`, and the
  // `javascript:` address must not get past `safeAddress`.
  it.each([
    ['refuses', { message: 'No such payment' }, { status: 404, statusText: 'Not found' }],
    ['names an address that runs a script', { file_url: 'javascript:alert(1)' }, {}],
  ])('closes the tab when the host %s', async (_what, body, options) => {
    const printed = service.print('/payments/5/print');
    answer(body, 'application/json', options);
    await printed;
    expect(tab.close).toHaveBeenCalled();
    expect(tab.location.replace).not.toHaveBeenCalled();
  });
});

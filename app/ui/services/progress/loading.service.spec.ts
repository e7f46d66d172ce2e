/*
 * Checks that LoadingService starts and completes the bar in pairs, whether the promise resolves
 * or rejects, and leaves it alone when told to.
 */
import { TestBed } from '@angular/core/testing';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';
import { LoadingService } from './loading.service';

it('the bar runs while a result is awaited, and stops also when it fails', async () => {
  const bar = { start: vi.fn(), complete: vi.fn() };
  TestBed.configureTestingModule({ providers: [{ provide: LoadingBarService, useValue: { useRef: () => bar } }] });
  const service = TestBed.inject(LoadingService);

  const fail = async () => {
    throw new Error('offline');
  };
  const failure = service.withLoader(fail());
  // The bar starts before the service first awaits, so the start is counted already and the
  // completion is not.
  expect([bar.start, bar.complete].map((call) => call.mock.calls.length)).toEqual([1, 0]);
  await expect(failure).rejects.toThrow('offline');
  expect(await service.withLoader(Promise.resolve(1))).toBe(1);
  expect(await service.withLoader(Promise.resolve(2), false)).toBe(2);
  // Two of each, not three: the call with false touched neither.
  expect([bar.start, bar.complete].map((call) => call.mock.calls.length)).toEqual([2, 2]);
});

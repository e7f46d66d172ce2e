/*
 * Counts how often `followEvents` reloads, with fake timers, a subject in place of the socket and
 * an `isLoading` set by hand. `tell` sends events and `answer` ends a reading; both tick, because
 * `toObservable` passes a signal's value on in an effect.
 */
import { Injector, runInInjectionContext, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { followEvents } from './follow-events';
import { SocketService } from './socket.service';

const Changed = 'Modules\\Notes\\Events\\NoteChanged';

it('reads once for a burst, and again for what happens while it reads, without ever cutting a reading off', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const news = new Subject<unknown>();
  TestBed.configureTestingModule({ providers: [{ provide: SocketService, useValue: { news: () => news } }] });
  const isLoading = signal(true);
  const reload = vi.fn(() => isLoading.set(true));
  runInInjectionContext(TestBed.inject(Injector), () => followEvents(Changed, { isLoading, reload }));
  const tell = (times: number) => {
    for (let turn = 0; turn < times; turn++) {
      news.next({});
      vi.advanceTimersByTime(100);
    }
    vi.advanceTimersByTime(1000);
    TestBed.tick();
    return reload.mock.calls.length;
  };
  const answer = () => {
    isLoading.set(false);
    TestBed.tick();
    return reload.mock.calls.length;
  };

  expect([tell(3), answer()]).toEqual([0, 1]);
  expect([answer(), tell(3), answer()]).toEqual([1, 2, 2]);
  // Nine events 100 ms apart fill three windows of 300 ms, yet while the third reading runs they
  // add up to one more, which starts at the first answer.
  expect([tell(1), tell(9), answer(), answer()]).toEqual([3, 3, 4, 4]);
});

/*
 * Runs NotifyService against the real document, with fake timers in place of the waiting. The
 * helpers render first and then read the notices that are not leaving, from the top down.
 * Rendering matters to the outcome: a notice closed before it is destroyed at once, one closed
 * after it fades out first.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NotifyService } from './notify.service';

@Component({ selector: 'own-notice', changeDetection: ChangeDetectionStrategy.OnPush, template: 'drawn by a screen' })
class OwnNoticeComponent {}

describe('Notices', () => {
  let notify: NotifyService;
  const texts = () => {
    // The tick also runs the service's afterNextRender callback, from which a notice counts as
    // seen.
    TestBed.tick();
    return [...document.querySelectorAll('.l-notify > :not(.is-leaving)')].map((notice) => notice.textContent.trim());
  };
  const afterwards = (time: number) => {
    vi.advanceTimersByTime(time);
    return texts();
  };

  // The fake timers have to be in place before a notice is raised, or its timeout would run on the
  // real clock.
  beforeEach(() => {
    vi.useFakeTimers();
    notify = TestBed.inject(NotifyService);
  });
  afterEach(() => vi.useRealTimers());

  it('stand newest first, and each leaves the page after its time', async () => {
    notify.success('saved');
    notify.error('refused', { delay: 4000 });
    notify.question(OwnNoticeComponent);
    // Title and text are read without a gap between them, hence "Errorrefused".
    expect(texts()).toEqual(['drawn by a screen', 'Errorrefused', 'Successsaved']);
    expect(afterwards(4000)).toEqual(['drawn by a screen', 'Successsaved']);
    expect(afterwards(2000)).toEqual([]);
    // The component is destroyed in a promise callback, which needs a microtask after the timers.
    await Promise.resolve();
    expect(document.querySelector('.l-notify')?.childElementCount).toBe(0);
  });

  it('say a thing once while it is on screen, and again once it has left', () => {
    notify.success('saved');
    vi.advanceTimersByTime(5000);
    notify.warning('other');
    notify.success('saved');
    // The repeat at 5000 does not extend the first notice, which leaves at 6000 in all; the
    // warning, raised at 5000, stays.
    expect(afterwards(1000)).toEqual(['Warningother']);
    notify.success('saved');
    expect(texts()).toEqual(['Successsaved', 'Warningother']);
  });

  it('show what somebody has written as it is', () => {
    notify.error('Unit <b>5</b> &amp; 6 is taken');
    expect(texts()).toEqual(['ErrorUnit <b>5</b> &amp; 6 is taken']);
  });

  it('offer something to do, the newest alone where several say the same', () => {
    const acts = [vi.fn(), vi.fn()];
    // The second notice has an action, so it closes the first and takes its place, and the click
    // reaches the second act alone.
    acts.forEach((act) => notify.error('not loaded', { action: { label: 'Try again', act } }));
    expect(texts()).toEqual(['Errornot loadedTry again']);
    document.querySelector<HTMLElement>('.l-notify > :not(.is-leaving) notify-footer button')?.click();
    expect(acts.map((act) => act.mock.calls.length)).toEqual([0, 1]);
    expect(texts()).toEqual([]);
  });

  it('that are closed before anybody has seen them leave no trace', () => {
    notify.error('refused')?.close();
    expect(document.querySelector('.l-notify')?.childElementCount).toBe(0);
  });

  it('close by their button, or all at once', () => {
    notify.info('one');
    notify.info('two');
    notify.info('three');
    // Renders the notices, so that they close as ones already seen.
    texts();
    // The first button in the document belongs to the newest notice, "three".
    document.querySelector<HTMLElement>('[data-test=close-message]')?.click();
    expect(texts()).toEqual(['Infotwo', 'Infoone']);
    notify.clear();
    expect(texts()).toEqual([]);
  });
});

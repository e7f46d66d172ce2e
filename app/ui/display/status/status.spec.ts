/*
 * Checks the status mark against a table of inputs, and the counter badge against a replaced
 * counter service. Both are created directly, without a host component, so their inputs are set
 * through the component reference before the first change detection.
 */
import { TestBed } from '@angular/core/testing';
import { CounterType, type Counters } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { signal } from '@angular/core';
import { CounterBadgeComponent } from './counter-badge.component';
import { EStatusComponent } from './e-status.component';
import type { EStatusOptions } from './e-status-options';

const options: EStatusOptions = {
  1: { text: 'Paid', color: 'primary', icon: 'ri-check-line' },
  late: { text: 'Late', color: 'danger' },
};

// Each row has the status, further inputs, the expected text and the number of icons. 'late' has
// no icon in the map, so asking for one changes nothing.
it.each([
  [1, {}, 'Paid', 0],
  [1, { isIcon: true }, 'Paid', 1],
  [1, { isIcon: true, isText: false }, '', 1],
  ['late', { isIcon: true }, 'Late', 0],
  ['unknown', { isIcon: true }, '', 0],
  [undefined, {}, '', 0],
])('the status %o with %o reads "%s" and has %i icons', (status, inputs, text, icons) => {
  const fixture = TestBed.createComponent(EStatusComponent);
  // The size belongs to the mark directive, so this also shows that it is passed on.
  Object.entries({ status, options, size: 'lg', ...inputs }).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  fixture.detectChanges();
  const mark = fixture.nativeElement as HTMLElement;
  // Hidden is expected only without text and icon: the third row has no text but one icon, and
  // stays visible.
  expect([mark.textContent!.trim(), mark.querySelectorAll('i').length, mark.hidden]).toEqual([text, icons, !text && !icons]);
  expect(mark.classList.contains('lg')).toBe(true);
  expect(mark.classList.contains('primary')).toBe(status === 1);
});

it('adds up the counters that it names', () => {
  // Leads isn't asked for and must stay out, while Feeds is asked for but has no value: 2 + 3 + 0
  // = 5.
  const counterStore = signal<Counters>({ [CounterType.Messages]: 2, [CounterType.BoardPosts]: 3, [CounterType.Leads]: 9 });
  TestBed.configureTestingModule({ providers: [{ provide: CounterService, useValue: { counterStore } }] });
  const fixture = TestBed.createComponent(CounterBadgeComponent);
  fixture.componentRef.setInput('counterType', [CounterType.Messages, CounterType.BoardPosts, CounterType.Feeds]);
  fixture.detectChanges();
  expect(fixture.nativeElement.textContent.trim()).toBe('5');
  // With no counters left the sum is 0, and the badge must go away.
  counterStore.set({});
  fixture.detectChanges();
  expect(fixture.nativeElement.querySelector('.badge')).toBeNull();
});

/*
 * Takes one lane through its life in a small host page: first rows, more rows, fewer rows, a
 * failed load and a new try. The steps build on each other, so their order matters.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';
import { LaneRowsComponent } from './lane-rows.component';
import type { LoadLane } from './list-lanes';

interface Key {
  id: number;
}

const keys = (total: number) => Array.from({ length: total }, (_, index) => ({ id: index + 1 }));

it('adds rows, keeps them and the keyboard through a change, and can try again', async () => {
  let there = keys(9);
  // Reads `there` at each call, so a later change of it shows in the next answer. With 9 keys and
  // a take of 4, `count` is 4 and `total` 9.
  const load: LoadLane<Key> = (take) => {
    const list = there.slice(0, take);
    return of({ list, pagination: { current_page: 1, per_page: take, count: list.length, total: there.length, total_pages: 1 } });
  };
  const loader = signal(load);
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [LaneRowsComponent],
    template: `
      <ng-template #rows let-keys>
        @for (key of keys; track key.id) {
          <i tabindex="-1">{{ key.id }}</i>
        }
      </ng-template>
      <lane-rows [load]="loader()" [template]="rows" />
    `,
  })
  class Page {
    readonly loader = loader;
  }
  const fixture = TestBed.createComponent(Page);
  const host: HTMLElement = fixture.nativeElement;
  // Only elements within the document can take the focus.
  document.body.append(host);
  const shown = async () => {
    await fixture.whenStable();
    return host.querySelectorAll('i').length;
  };
  const press = () => host.querySelector('button')!.click();

  expect(await shown()).toBe(4);
  press();
  expect(await shown()).toBe(8);
  expect(host.textContent).toContain('1 - 8 of 9');

  there = keys(7);
  // The eighth row has the focus, and with seven keys left it is the one that goes.
  host.querySelectorAll('i')[7]!.focus();
  // A new function around the same `load`: a signal set to the identical one would tell nobody.
  loader.set((take) => load(take));
  expect(await shown()).toBe(7);
  expect(document.activeElement!.tagName).toBe('LANE-ROWS');
  expect(host.querySelector('button')).toBeNull();

  // A failure is expected to leave the seven rows in place.
  loader.set(() => throwError(() => new Error('Offline')));
  expect(await shown()).toBe(7);
  loader.set(load);
  expect(await shown()).toBe(7);
});

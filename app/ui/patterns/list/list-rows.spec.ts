import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ListRowsComponent, ListRowsDirective, type ShownList } from './list-rows.component';

it('keeps the keyboard in the list when the row with the focus goes, and when "Try again" has helped', async () => {
  const list = {
    items: signal<readonly string[] | undefined>(['Boiler', 'Door']),
    pagination: signal(undefined),
    isLoading: signal(false),
    hasFailed: signal(false),
    isFiltered: signal(false),
    reload: () => undefined,
    goTo: () => undefined,
    clearFilter: () => undefined,
  } satisfies ShownList<string>;
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [ListRowsComponent, ListRowsDirective],
    template: `<list-rows [texts]="{ empty: '', failed: '' }">
      <ng-template let-notes [listRows]="list">
        @for (note of notes; track note) {
          <button type="button">{{ note }}</button>
        }
      </ng-template>
    </list-rows>`,
  })
  class Page {
    readonly list = list;
  }
  const fixture = TestBed.createComponent(Page);
  document.body.append(fixture.nativeElement);
  const focused = async (change: () => void) => {
    await fixture.whenStable();
    fixture.nativeElement.querySelector('button').focus();
    change();
    await fixture.whenStable();
    return document.activeElement!.tagName;
  };
  expect(await focused(() => list.items.set(['Door']))).toBe('LIST-ROWS');
  expect(await focused(() => list.items.set(['Door', 'Fence']))).toBe('BUTTON');
  list.hasFailed.set(true);
  expect(await focused(() => list.hasFailed.set(false))).toBe('LIST-ROWS');
});

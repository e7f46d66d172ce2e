/*
 * Mounts small host pages around `list-rows` and checks the DOM that results when the signals of a
 * hand-made list change. One test follows the keyboard focus as rows and the failure message come
 * and go, the other compares the table before and after its rows arrive. Both wait for
 * `whenStable()` before reading the DOM, since a changed signal is drawn only later.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/user/user.service';
import type { RowTable } from '../table/column';
import { ColumnTableComponent } from '../table/column-table.component';
import { ListRowsComponent, ListRowsDirective, type ShownList } from './list-rows.component';

/**
 * `satisfies` checks the shape but keeps the signals writable. Annotated as `ShownList<string>`,
 * `items` and `hasFailed` would lose the `set` that the tests call.
 */
const listOf = (items: readonly string[] | undefined, isLoading = false) =>
  ({
    items: signal(items),
    pagination: signal(undefined),
    isLoading: signal(isLoading),
    hasFailed: signal(false),
    isFiltered: signal(false),
    reload: () => undefined,
    goTo: () => undefined,
    clearFilter: () => undefined,
  }) satisfies ShownList<string>;

it('keeps the keyboard in the list when the row with the focus goes, and when "Try again" has helped', async () => {
  const list = listOf(['Boiler', 'Door']);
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
  // Focuses the first button on the page, applies the change, and returns the tag that has the
  // focus once the page has settled.
  const focused = async (change: () => void) => {
    await fixture.whenStable();
    fixture.nativeElement.querySelector('button').focus();
    change();
    await fixture.whenStable();
    return document.activeElement!.tagName;
  };
  // "Boiler" had the focus and its button is removed, so the focus goes to the host of the list,
  // which its `tabindex` of -1 makes focusable.
  expect(await focused(() => list.items.set(['Door']))).toBe('LIST-ROWS');
  // Rows are tracked by their text: the button of "Door" survives the new row and keeps its focus.
  expect(await focused(() => list.items.set(['Door', 'Fence']))).toBe('BUTTON');
  list.hasFailed.set(true);
  expect(await focused(() => list.hasFailed.set(false))).toBe('LIST-ROWS');
});

it('shows where rows will be while they load: the head of their table, and a bar in each column', async () => {
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [ListRowsComponent, ListRowsDirective, ColumnTableComponent],
    template: `<list-rows [texts]="{ empty: '', failed: '' }">
      <ng-template let-notes [listRows]="list">
        <column-table [rows]="notes" [table]="table" />
      </ng-template>
    </list-rows>`,
  })
  class Page {
    readonly list = listOf(undefined, true);
    readonly table: RowTable<string> = {
      columns: [
        { title: 'Note', text: (note) => note },
        { title: 'Day', text: () => 'Monday' },
      ],
    };
  }
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: { master: () => ({}) } }] });
  const fixture = TestBed.createComponent(Page);
  const shown = async () => {
    await fixture.whenStable();
    const { rows } = (fixture.nativeElement as HTMLElement).querySelector('table')!;
    return [...rows].map(({ cells }) => [...cells].map(({ textContent }) => textContent.trim()).join('|'));
  };
  // Two empty cells joined by "|" give "|": the head is followed by eight rows without text.
  expect(await shown()).toEqual(['Note|Day', ...Array<string>(8).fill('|')]);
  // `isLoading` stays true here, so rows that are there must win over the skeleton.
  fixture.componentInstance.list.items.set(['Boiler']);
  expect(await shown()).toEqual(['Note|Day', 'Boiler|Monday']);
});

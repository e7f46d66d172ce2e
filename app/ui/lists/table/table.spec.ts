/*
 * Tests sorting, row links and stored sizes through small pages that use the directives in real
 * templates. Each test declares its own Page, renders it with TestBed, clicks elements as a user
 * would and then looks at classes, emitted changes, form values or storage. Where work goes on
 * after the page is stable, the tests poll with vi.waitFor.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { SortDirection } from '@app/core/model/sort-direction';
import { UrlService } from '@app/core/router/url.service';
import { type SortChange, SortGroupDirective } from './sort-group.directive';
import { SortDirective } from './sort.directive';
import { TableActionDirective } from './table-pieces';
import { TableRowLinkDirective } from './table-row-link.directive';
import { TableHostDirective, TableStoreSizeDirective, TableToggleSizeBtnDirective } from './table-size';
import { TableComponent } from './table.component';

/**
 * Gives one entry for each sortable head in document order: 'ascending', 'descending', or an empty
 * string if it has neither class.
 */
const classes = (host: HTMLElement) =>
  [...host.querySelectorAll('.m-sort')].map(({ classList }) => ['ascending', 'descending'].find((name) => classList.contains(name)) ?? '');

it('sorts one column at a time: up, down, not at all', () => {
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [SortDirective, SortGroupDirective],
    template: `<div sortGroup (sortChange)="changes.push($event)">
      <i sort key="name"></i><i sort key="amount" [direction]="descending"></i>
    </div>`,
  })
  class Page {
    readonly changes: SortChange[] = [];
    /**
     * A field, because a template can't reach the imported enum by itself.
     */
    readonly descending = SortDirection.DESC;
  }
  const fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  expect(classes(host)).toEqual(['', 'descending']);
  // Only the first head is clicked. It starts unsorted, so three clicks take it through ASC and
  // DESC and back to null.
  for (let click = 0; click < 3; click++) host.querySelector<HTMLElement>('.m-sort')!.click();
  fixture.detectChanges();
  expect(fixture.componentInstance.changes).toEqual([
    { key: 'name', direction: 'ASC' },
    { key: 'name', direction: 'DESC' },
    { key: 'name', direction: null },
  ]);
  // The second head has lost its arrow too, although its direction input still says DESC: sorting
  // by name has cleared it.
  expect(classes(host)).toEqual(['', '']);
});

// Each pair is a set of heads and a part of the error it must cause. A string given to toThrow has
// to be contained in the message, so the rest of the wording is free.
it.each([
  ['<i sort key="a"></i>', 'must contain more than 2 elements'],
  ['<i sort key="a"></i><i sort key="a"></i>', '"key" values cannot be duplicated'],
  ['<i sort></i><i sort></i>', 'should use "key" or "formControlName"'],
  ['<i sort key="a"></i><i sort></i>', '"key" should be defined'],
  ['<i sort key="a"></i><i sort key="b" disableClear></i>', 'cannot work with the "disableClear" parameter'],
])('refuses columns that it could not tell apart or clear: %s', (columns, message) => {
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [SortDirective, SortGroupDirective],
    template: '<i sort sortGroup></i>',
  })
  class Page {}
  // Has to come before createComponent, which would otherwise render the template from the
  // decorator. The heads differ from case to case, so they are put in here.
  TestBed.overrideTemplate(Page, `<div sortGroup>${columns}</div>`);
  expect(() => TestBed.createComponent(Page).detectChanges()).toThrow(`[sortGroup]: ${message}`);
});

it('keeps the sorted column as the only one with a value in its form', () => {
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [ReactiveFormsModule, SortDirective, SortGroupDirective],
    template: `<div sortGroup [formGroup]="form"><i sort formControlName="name"></i><i sort formControlName="amount"></i></div>`,
  })
  class Page {
    readonly form = new FormGroup({ name: new FormControl('ASC'), amount: new FormControl(null) });
  }
  const fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
  // The second head is clicked while "name" holds ASC, so one click has to do two things: clear
  // "name" and set "amount".
  fixture.nativeElement.querySelectorAll('.m-sort')[1].click();
  expect(fixture.componentInstance.form.value).toEqual({ name: null, amount: 'ASC' });
});

it('opens the link of a row from its cells, not from its controls', async () => {
  const url = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: UrlService, useValue: { url } }] });
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [TableActionDirective, TableComponent, TableRowLinkDirective],
    template: `<table table>
      <tr [tableRowLink]="'/keys/' + id()">
        <td>Front door</td>
        <td class="table-no-link"><button tableAction>Menu</button></td>
        @if (id() > 1) {
          <td>Lost</td>
        }
      </tr>
    </table>`,
  })
  class Page {
    readonly id = signal(1);
  }
  const fixture = TestBed.createComponent(Page);
  await fixture.whenStable();
  const links = () => [...fixture.nativeElement.querySelectorAll('a')] as HTMLAnchorElement[];
  // Follows aria-labelledby to the element it names and gives its text, which shows that the link
  // is named by a cell of the row.
  const named = (link: HTMLAnchorElement) => document.getElementById(link.getAttribute('aria-labelledby') ?? '')?.textContent;
  // Two cells but one link: the cell with "table-no-link" gets none. The tabIndex of 0 keeps the
  // row reachable by keyboard.
  expect(links().map((link) => [link.getAttribute('href'), named(link), link.tabIndex])).toEqual([['/keys/1', 'Front door', 0]]);
  fixture.componentInstance.id.set(2);
  await fixture.whenStable();
  // With id 2 a third cell appears and gets its own link. That one has a tabIndex of -1, so the
  // row remains a single stop for the Tab key.
  await vi.waitFor(() => expect(links().map((link) => link.tabIndex)).toEqual([0, -1]));
  links()[1]!.click();
  // The path has the new id, so the links follow the input, and the exact count rules out a second
  // opening by the same click.
  expect(url).toHaveBeenCalledExactlyOnceWith('/keys/2');
});

it('remembers the size of each table', async () => {
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [TableComponent, TableHostDirective, TableStoreSizeDirective, TableToggleSizeBtnDirective],
    template: `<div tableHost>
      <button tableToggleSizeBtn></button>
      <table table tableStoreSize="invoices"></table>
    </div>`,
  })
  class Page {}
  // Renders a new Page each time, so whatever the second table knows of the first must have come
  // through the storage.
  const open = async () => {
    const fixture = TestBed.createComponent(Page);
    await fixture.whenStable();
    // The storage answers later.
    await new Promise((resolve) => setTimeout(resolve));
    return fixture;
  };
  const first = await open();
  first.nativeElement.querySelector('button').click();
  await first.whenStable();
  // The write may come after the page is stable. Opening the second page before it is there would
  // test nothing.
  await vi.waitFor(() => expect(localStorage.getItem('__TableSize__')).toContain('"sm"'));
  const second = await open();
  await vi.waitFor(() => expect(second.nativeElement.querySelector('table').className).toContain('sm'));
  // Keeps the stored size from reaching tests that run later with the same storage.
  localStorage.clear();
});

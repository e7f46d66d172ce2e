/*
 * Checks paging from the bare calculations up to the rendered buttons. The first tests call the
 * helpers and the pipe directly, with rows or page data made up on the spot. The last two render
 * `PaginationComponent`, set its `pagination` input and run change detection before they look for
 * buttons.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MediaService } from '../../services/viewport/media.service';
import { PaginationPageTotalPipe } from './pagination-page-total';
import { PaginationComponent } from './pagination.component';
import { PaginationHelper, shownPages } from './pagination.helper';

// Seven pages are listed in full. Of twelve, pages up to 4 share the opening block and pages from
// 9 on the closing one; between them, one neighbour shows on either side.
it.each([
  [1, 1, '1'],
  [4, 7, '1 2 3 4 5 6 7'],
  [1, 12, '1 2 3 4 5 … 12'],
  [4, 12, '1 2 3 4 5 … 12'],
  [5, 12, '1 … 4 5 6 … 12'],
  [8, 12, '1 … 7 8 9 … 12'],
  [9, 12, '1 … 8 9 10 11 12'],
  [12, 12, '1 … 8 9 10 11 12'],
])('shows around page %i of %i: %s', (current, count, shown) => {
  expect(
    shownPages(current, count)
      .map((page) => page ?? '…')
      .join(' '),
  ).toBe(shown);
});

it.each([
  [{ current_page: 2, per_page: 12, count: 12, total: 30 }, '13 - 24'],
  [{ current_page: 3, per_page: 12, count: 6, total: 30 }, '25 - 30'],
  [{ current_page: 1, per_page: 12, count: 0, total: 0 }, '0 - 0'],
])('counts the rows of %o', (page, shown) => {
  // Taken off its class, `transform` runs without `this`, so it has to stay free of it.
  const { transform } = PaginationPageTotalPipe;
  expect(`${transform(page, 'start')} - ${transform(page, 'end')}`).toBe(shown);
});

it('cuts pages out of a whole list', () => {
  const rows = Array.from({ length: 30 }, (_, index) => index + 1);
  expect(PaginationHelper.paginate(rows, PaginationHelper.createPagination(rows, 3))).toEqual([25, 26, 27, 28, 29, 30]);
});

it('has one line on phones, with the page that is open', () => {
  TestBed.configureTestingModule({ providers: [{ provide: MediaService, useValue: { isMobile: signal(true) } }] });
  const fixture = TestBed.createComponent(PaginationComponent);
  fixture.componentRef.setInput('pagination', { current_page: 3, per_page: 12, total: 100 });
  fixture.detectChanges();
  const names = [...fixture.nativeElement.querySelectorAll('button')].map(({ textContent, title }) => title || textContent.trim());
  expect(names).toEqual(['First page', 'Previous page', '3', 'Next page', 'Last page']);
});

it('opens other pages alone', () => {
  const fixture = TestBed.createComponent(PaginationComponent);
  const opened: number[] = [];
  fixture.componentInstance.pageChange.subscribe((page) => opened.push(page));
  fixture.componentRef.setInput('pagination', { current_page: 3, per_page: 12, total: 25 });
  fixture.detectChanges();
  // Previous, 1, 2, 3 and next, which leads nowhere.
  fixture.nativeElement.querySelectorAll('button').forEach((button: HTMLButtonElement) => button.click());
  // The input stays at page 3 throughout, so "previous" gives 2, then come 1 and 2; the click on
  // the open page 3 emits nothing.
  expect(opened).toEqual([2, 1, 2]);
});

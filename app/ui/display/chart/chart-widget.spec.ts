/*
 * Drives a chart widget with its header, legend and data template against a mocked HTTP backend. A
 * small page owns the loader, the filter and the form; each test opens it, collects the request it
 * sent, answers that by hand and reads the result through the legend harness. Nothing is answered
 * by itself, so a test can look at the loading state, or change the filter, before it flushes.
 */
import type { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { COMPANY_FILTER } from '@app/core/http/company-filter';
import { setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { ChartHeaderComponent } from './chart-header.component';
import { ChartLegendComponent } from './chart-legend.component';
import { ChartLoaderDataDirective } from './chart-loader-data.directive';
import { ChartTranslateLoader } from './chart-loader';
import { ChartWidgetComponent } from './chart-widget.component';
import { ChartLegendHarness } from './testing/chart-legend.harness';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartHeaderComponent, ChartLegendComponent, ChartLoaderDataDirective, ChartWidgetComponent],
  template: `
    <chart-widget [filter]="filter()" [formatter]="money" [loader]="loader">
      <chart-header [filterForm]="form"
        ><b *chartLoaderData="let data">{{ data.isLoading ? '…' : data.formatter(data.total) }}</b></chart-header
      >
      <chart-legend />
    </chart-widget>
  `,
})
class TestStatisticComponent {
  /**
   * The keys name the numbers in the answer and the values are the row titles, so { a: 1 } is read
   * as "A $1".
   */
  readonly loader = new ChartTranslateLoader('/stats', { a: 'A', b: 'B' });
  readonly filter = signal<object>({ year: 2024 });
  /**
   * The year differs from the filter's 2024 on purpose: the request must carry the page's value,
   * while usa_only, which only the form has, still gets through and is sent as 0 or 1.
   */
  readonly form = new FormGroup({ year: new FormControl(1999), usa_only: new FormControl(false) });
  readonly money = (value: number) => `$${value}`;
}

let host: HttpTestingController;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [{ provide: COMPANY_FILTER, useValue: () => 'dormly' }] });
  ({ host } = setUpCoreHttp());
});

async function open() {
  const fixture = TestBed.createComponent(TestStatisticComponent);
  const legend = await TestbedHarnessEnvironment.loader(fixture).getHarness(ChartLegendHarness);
  /** The requests that were sent since the last look. */
  const requests = async (): Promise<TestRequest[]> => {
    // Change detection makes the widget react to new inputs, and the timeout lets queued work
    // finish before looking. Matching also takes the requests off the controller's list, so a
    // later call returns only newer ones.
    fixture.detectChanges();
    await new Promise((resolve) => setTimeout(resolve));
    return host.match(({ url }) => url.endsWith('/stats'));
  };
  return { page: fixture.componentInstance, element: fixture.nativeElement as HTMLElement, legend, requests };
}

it('feeds everything inside it with one request, for which the page has the last word', async () => {
  const { element, legend, page, requests } = await open();
  expect(await legend.rows()).toEqual(['…', '…']);
  const [first, ...others] = await requests();
  expect(others).toEqual([]);
  expect(first!.request.params.toString()).toBe('year=2024&usa_only=0&organization=dormly');
  first!.flush({ data: { a: 1, b: 2 } });
  expect(await legend.rows()).toEqual(['A $1', 'B $2']);
  // The header formats the total of both rows: 1 + 2 gives $3.
  expect(element.querySelector('b')!.textContent).toBe('$3');

  page.form.patchValue({ usa_only: true });
  const [second] = await requests();
  expect(second!.request.params.toString()).toBe('year=2024&usa_only=1&organization=dormly');
  // The second request is still unanswered, so the old total must have given way to the dots.
  expect(element.querySelector('b')!.textContent).toBe('…');
});

it('shows the answer to the last filter, also when that changes before the first answer', async () => {
  const { legend, page, requests } = await open();
  const [first] = await requests();
  page.filter.set({ year: 2025 });
  const [second] = await requests();
  expect(first!.cancelled).toBe(true);
  second!.flush({ data: { a: 5 } });
  // The answer has no b, which counts as 0 and keeps its row.
  expect(await legend.rows()).toEqual(['A $5', 'B $0']);
});

it('loads again after a failure', async () => {
  const { element, legend, page, requests } = await open();
  const [first] = await requests();
  first!.error(new ProgressEvent('error'));
  // Called only for its change detection and waiting, so that the alert is rendered; the requests
  // are not needed.
  await requests();
  expect(element.querySelector('[role=alert]')!.textContent).toContain('could not be loaded');

  page.filter.set({ year: 2025 });
  const [second] = await requests();
  second!.flush({ data: { a: 5 } });
  expect(await legend.rows()).toEqual(['A $5', 'B $0']);
  expect(element.querySelector('[role=alert]')).toBeNull();
});

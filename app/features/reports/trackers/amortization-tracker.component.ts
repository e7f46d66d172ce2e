/*
 * Shows the amortization report: the form, and below it the results once there are some.
 * TrackerPage ties the address, the loaded record and the form together; the form component emits
 * a result, page.show stores it with the entered values and currency, and the template then
 * renders the charts and the schedule. While no record is there, the record-share block takes the
 * place of the form.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { sum } from '@app/core/model/money';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { type Amortization, type AmortizationData, type AmortizationSummary, amortizationTracker } from '../api/amortization';
import { ReportAmortizationApi } from '../api/report-amortization.api';
import type { TrackerExport } from '../api/tracker';
import { ReportPageLayoutComponent } from '../shared/report-page-layout.component';
import { AmortizationTrackerChartsComponent } from './amortization-tracker-charts.component';
import { AmortizationTrackerFormComponent } from './amortization-tracker-form.component';
import { AmortizationTrackerForm } from './amortization-tracker.form';
import { TrackerPage } from './tracker-page';
import { TrackerResultsComponent } from './tracker-results.component';

/** How a loan is paid back. */
@Component({
  selector: 'amortization-tracker',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AmortizationTrackerChartsComponent,
    AmortizationTrackerFormComponent,
    RecordShareComponent,
    ReportPageLayoutComponent,
    TrackerResultsComponent,
  ],
  template: `
    <report-container [data]="page.data.record()" [reportType]="tracker.type">
      <div slot="body">
        @if (page.data.record(); as data) {
          <amortization-tracker-form
            [currency]="page.currency()"
            [data]="data"
            [parentFormGroup]="page.form"
            (updateInfo)="page.show($event)"
          />
          @if (page.result(); as result) {
            <tracker-results [result]="result" [start]="export" [tracker]="tracker">
              <amortization-tracker-charts [currency]="result.currency" [items]="result.list" [total]="totalOf(result.summary)" />
            </tracker-results>
          }
        } @else {
          <record-share [page]="page.data" />
        }
      </div>
    </report-container>
  `,
})
export class AmortizationTrackerComponent {
  private readonly reportAmortizationApi = inject(ReportAmortizationApi);

  protected readonly tracker = amortizationTracker;
  /**
   * The order of the keys matters: a change of one empties those after it in the address. Choosing
   * property 102 while loan 7 is open leads to property_id 102 with no loan_id, so a loan of
   * another property can't linger there.
   */
  protected readonly page = new TrackerPage<AmortizationData, Amortization>(
    new AmortizationTrackerForm().formGroup,
    ['property_id', 'loan_id'],
    (place) => this.reportAmortizationApi.getFilters(place),
  );

  /**
   * All that is paid over the schedule: 90,000.00 of principal and 23,962.98 of interest make
   * 113,962.98.
   */
  protected readonly totalOf = (summary: AmortizationSummary) => sum([summary.total_principal_paid, summary.total_interest_paid]);
  /**
   * An arrow function, because the results component gets it as an input and calls it without this
   * page as its receiver.
   */
  protected readonly export = (file: Pick<TrackerExport, 'charts' | 'type'>) => {
    // Read from the stored result and not from the form, so the file matches the figures on screen
    // even when the fields were edited after calculating.
    const { entered } = this.page.result()!;
    const { property_id } = entered as TrackerExport;
    // toParameters drops property_id, which the export needs, so it is put back here.
    return this.reportAmortizationApi.export({ ...AmortizationTrackerForm.toParameters(entered), ...file, property_id });
  };
}

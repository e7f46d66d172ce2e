/*
 * Shows the depreciation report, from the form to the charts and schedule of its result.
 * TrackerPage loads the data for the property in the address and keeps the form in step with it. A
 * calculated result passes from the form component to page.show, which stores it next to the
 * values it was made from, and the export later reads those stored values.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { type Depreciation, type DepreciationData, depreciationTracker } from '../api/depreciation';
import { ReportDepreciationApi } from '../api/report-depreciation.api';
import type { TrackerExport } from '../api/tracker';
import { ReportPageLayoutComponent } from '../shared/report-page-layout.component';
import { DepreciationTrackerChartsComponent } from './depreciation-tracker-charts.component';
import { DepreciationTrackerFormComponent } from './depreciation-tracker-form.component';
import { DepreciationTrackerForm } from './depreciation-tracker.form';
import { TrackerPage } from './tracker-page';
import { TrackerResultsComponent } from './tracker-results.component';

/** How the price of a property is written off. */
@Component({
  selector: 'depreciation-tracker',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DepreciationTrackerChartsComponent,
    DepreciationTrackerFormComponent,
    RecordShareComponent,
    ReportPageLayoutComponent,
    TrackerResultsComponent,
  ],
  template: `
    <report-container [data]="page.data.record()" [reportType]="tracker.type">
      <div slot="body">
        @if (page.data.record(); as data) {
          <depreciation-tracker-form
            [currency]="page.currency()"
            [data]="data"
            [parentFormGroup]="page.form"
            (updateInfo)="page.show($event)"
          />
          @if (page.result(); as result) {
            <tracker-results [result]="result" [start]="export" [tracker]="tracker">
              <depreciation-tracker-charts [currency]="result.currency" [items]="result.list" [summary]="result.summary" />
            </tracker-results>
          }
        } @else {
          <record-share [page]="page.data" />
        }
      </div>
    </report-container>
  `,
})
export class DepreciationTrackerComponent {
  private readonly reportDepreciationApi = inject(ReportDepreciationApi);

  protected readonly tracker = depreciationTracker;
  /**
   * With property_id as the single key there is nothing after it to empty, so choosing a property
   * changes just that part of the address.
   */
  protected readonly page = new TrackerPage<DepreciationData, Depreciation>(
    new DepreciationTrackerForm().formGroup,
    ['property_id'],
    (place) => this.reportDepreciationApi.getFilters(place),
  );

  /**
   * Handed to the results component as a plain function, so it has to be an arrow function to keep
   * its hold on this page.
   */
  protected readonly export = (file: Pick<TrackerExport, 'charts' | 'type'>) => {
    // The values as they were when the result was stored. If the price was 600,000 then and the
    // field now says 650,000, the file is still made from 600,000, like the table on screen.
    const { entered } = this.page.result()!;
    const { property_id } = entered as TrackerExport;
    // The parameters leave out property_id, so it is added again; file brings the type and the
    // chart pictures.
    return this.reportDepreciationApi.export({ ...DepreciationTrackerForm.toParameters(entered), ...file, property_id });
  };
}

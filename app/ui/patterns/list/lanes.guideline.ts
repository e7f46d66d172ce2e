import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import type { EStatusOptions } from '../../display/status/e-status-options';
import { TablePlaceholderComponent } from '../../lists/table/table-placeholder.component';
import { TableCellAlignDirective, TableInfoTitleDirective } from '../../lists/table/table-pieces';
import { TableStatusComponent } from '../../lists/table/table-status.component';
import { TableComponent } from '../../lists/table/table.component';
import { SwimlaneComponent, SwimlaneListComponent, SwimlaneSubtitleDirective, SwimlaneTitleDirective } from '../../lists/swimlane/swimlane';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import { LaneRowsComponent, LaneRowsDirective, type LoadLane } from './lane-rows.component';
import { type SampleNote, findSampleNotes } from './sample-notes';

/** Lanes of a status each, and a small table that is only a part of its page. */
@Component({
  selector: 'guideline-lanes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CurrencyFormatPipe,
    LaneRowsComponent,
    LaneRowsDirective,
    SwimlaneComponent,
    SwimlaneListComponent,
    SwimlaneSubtitleDirective,
    SwimlaneTitleDirective,
    TableCellAlignDirective,
    TableComponent,
    TableInfoTitleDirective,
    TablePlaceholderComponent,
    TableStatusComponent,
  ],
  template: `
    <swimlane-list>
      @for (lane of lanes; track lane.title) {
        <swimlane>
          <swimlane-title>{{ lane.title }}</swimlane-title>
          <swimlane-subtitle>A few rows at a time</swimlane-subtitle>
          <lane-rows>
            <ng-template let-notes [laneRows]="lane.load">
              <table table>
                <tbody>
                  @for (note of notes; track note.id) {
                    <tr>
                      <td>
                        <table-info-title>{{ note.title }}</table-info-title>
                      </td>
                      <td><table-status [options]="statuses" [status]="note.status" /></td>
                      <td tableCellAlign="right">{{ note.amount | currencyFormat }}</td>
                    </tr>
                  }
                </tbody>
              </table>
            </ng-template>
          </lane-rows>
        </swimlane>
      }
    </swimlane-list>
    <section class="m-panel-main-shadow">
      <table table size="sm">
        <thead>
          <tr>
            <th>Key</th>
            <th>Place</th>
          </tr>
        </thead>
        <tbody tablePlaceholder columns="2" [isLoading]="isLoading()">
          There are no keys yet
        </tbody>
      </table>
      <button btn-default type="button" (click)="isLoading.set(!isLoading())">Load</button>
    </section>
  `,
  styles: `
    section {
      margin-top: var(--space-5);
      padding: var(--space-4);
      border-radius: var(--radius-lg);
      background: var(--surface);
    }
  `,
})
export default class LanesGuideline {
  protected readonly statuses: EStatusOptions = { new: { text: 'New', color: 'info' }, done: { text: 'Done', color: 'primary' } };
  protected readonly isLoading = signal(false);
  protected readonly lanes = ['new', 'done'].map((status) => ({
    title: this.statuses[status]!.text,
    load: ((page) => findSampleNotes({ filter: { status }, custom: page })) as LoadLane<SampleNote>,
  }));
}

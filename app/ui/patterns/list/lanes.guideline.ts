import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { forkJoin, map } from 'rxjs';
import { TableCellAlignDirective, TableInfoTitleDirective } from '../../lists/table/table-pieces';
import { TableComponent } from '../../lists/table/table.component';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import type { LaneSource } from './list-lanes';
import { ListPage } from './list-page';
import { ListPageModule } from './list-page.module';
import { Selection } from './selection';
import { findSampleNotes, sampleFilter, sampleStatuses } from './sample-notes';

/** A lane for each status. Those of a feature come from the host, a page at a time. */
const statuses: LaneSource = {
  label: 'Swimlane by status',
  right: { section: PermissionSection.General },
  load: ({ filter }) =>
    forkJoin(
      sampleStatuses.map(({ key, value: title }) => {
        const ofStatus = { ...filter, status: key };
        const found = findSampleNotes({ filter: ofStatus, custom: { page: 1 } });
        return found.pipe(map(({ pagination: { total } }) => ({ id: key, title, total, filter: ofStatus })));
      }),
    ).pipe(map((list) => ({ list, pagination: { current_page: 1, per_page: 2, count: 2, total: 2, total_pages: 1 } }))),
};

@Component({
  selector: 'guideline-lanes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, ListPageModule, TableCellAlignDirective, TableComponent, TableInfoTitleDirective],
  template: `
    <list-page heading="Notes" isTable [texts]="{ empty: 'No notes', failed: 'The notes could not be loaded' }">
      <selection-bar [actions]="[]" [selection]="selection" />
      <ng-template let-isInLane="isInLane" let-notes [listRows]="list">
        <table table>
          <tbody>
            @for (note of notes; track note.id) {
              <tr>
                <td>
                  <row-tick [row]="note" [selection]="selection">{{ note.title }}</row-tick>
                </td>
                <td>
                  <table-info-title>{{ note.title }}</table-info-title>
                </td>
                @if (!isInLane) {
                  <td>{{ note.status }}</td>
                }
                <td tableCellAlign="right">{{ note.amount | currencyFormat }}</td>
              </tr>
            }
          </tbody>
        </table>
      </ng-template>
    </list-page>
  `,
})
export default class LanesGuideline {
  protected readonly list = new ListPage({
    filter: sampleFilter,
    load: findSampleNotes,
    lanes: {
      key: 'guideline',
      by: statuses,
      noun: { single: 'Note', plural: 'Notes' },
      isPossible: ({ status }: { status?: unknown }) => !status,
    },
  });
  protected readonly selection = new Selection(this.list);
}

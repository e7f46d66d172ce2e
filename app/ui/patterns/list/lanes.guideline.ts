/*
 * Sample page for a list whose rows stand in lanes, one for each status. The lane source asks the
 * sample notes once per status for a total, and gives each lane the filter that finds its rows.
 * List, lanes and selection all work on the same notes.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { forkJoin, map } from 'rxjs';
import type { LaneSource } from './list-lanes';
import { ListPage } from './list-page';
import { ListPageModule } from './list-page.module';
import { Selection } from './selection';
import { findSampleNotes, sampleFilter, sampleStatuses } from './sample-notes';

/** A lane for each status. Those of a feature come from the host, a page at a time. */
const statuses: LaneSource = {
  label: 'Swimlane by status',
  right: { section: PermissionSection.General },
  // `forkJoin` answers once all totals are there, in the order of the statuses. The page asked for
  // plays no part, since all lanes come at once.
  load: ({ filter }) =>
    forkJoin(
      sampleStatuses.map(({ key, value: title }) => {
        // The list's other filters stay, so a lane counts only what they let through too.
        const ofStatus = { ...filter, status: key };
        // Only the total of this answer is used, so the first page is enough.
        const found = findSampleNotes({ filter: ofStatus, custom: { page: 1 } });
        return found.pipe(map(({ pagination: { total } }) => ({ id: key, title, total, filter: ofStatus })));
      }),
    ).pipe(map((list) => ({ list, pagination: { current_page: 1, per_page: 2, count: 2, total: 2, total_pages: 1 } }))),
};

@Component({
  selector: 'guideline-lanes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: `
    <list-page
      heading="Notes"
      [list]="list"
      [selection]="selection"
      [texts]="{ empty: 'No notes', failed: 'The notes could not be loaded' }"
    >
      <selection-bar [actions]="[]" [selection]="selection" />
    </list-page>
  `,
})
export default class LanesGuideline {
  protected readonly list = new ListPage({
    filter: sampleFilter,
    load: findSampleNotes,
    table: {
      columns: [
        { title: 'Subject', text: ({ title }) => title },
        { title: 'Status', text: ({ status }) => status, isLane: true },
        { title: 'Amount', amount: ({ amount }) => ({ amount }) },
      ],
    },
    lanes: {
      key: 'guideline',
      by: statuses,
      noun: { single: 'Note', plural: 'Notes' },
      // Once the user filters by a status, lanes by status are off: { status: 'x' } gives false,
      // an empty filter true.
      isPossible: ({ status }: { status?: unknown }) => !status,
    },
  });
  /**
   * Takes the list above, which therefore has to be declared first.
   */
  protected readonly selection = new Selection(this.list);
}

/*
 * Shows inspections as a table under a heading, from a list that the parent supplies. The list
 * goes in through listRows, the template receives its records as inspections, and
 * HomeInspectionTableRowComponent draws the cells of each. Headings and cells are written in two
 * components, so a column that is added or moved has to change in both.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { ShownList } from '@app/ui/patterns/list/list-rows.component';
import type { InspectionItem } from '../api/inspection';
import { HomeInspectionTableRowComponent } from './home-inspection-table-row.component';

/** The inspections of a tenant's homes. */
@Component({
  selector: 'home-inspection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeInspectionTableRowComponent, ListPageModule, TableComponent],
  template: `
    <h2 i18n>Inspections</h2>
    <list-rows isTable [texts]="texts">
      <ng-template let-inspections [listRows]="list()">
        <table data-test="table-inspections" table>
          <thead>
            <tr>
              <th i18n>Status</th>
              <th i18n>Inspected by</th>
              <th i18n>Property</th>
              <th i18n>Lease #</th>
              <th i18n>Type</th>
              <th i18n>Expiration date</th>
              <th><span class="visually-hidden" i18n>Actions</span></th>
            </tr>
          </thead>
          <tbody>
            @for (item of inspections; track item.id) {
              <tr [homeInspectionTableRow]="item"></tr>
            }
          </tbody>
        </table>
      </ng-template>
    </list-rows>
  `,
  styles: `
    h2 {
      margin-bottom: var(--space-3);
      font-size: var(--text-lg);
    }
  `,
})
export class HomeInspectionComponent {
  /**
   * Required, so a parent that leaves out the binding gets an error instead of an empty table.
   */
  readonly list = input.required<ShownList<InspectionItem>>();

  /**
   * Handed to list-rows for when there are no rows to draw: one wording for a list without
   * records, another for a load that failed.
   */
  protected readonly texts = {
    icon: 'ri-search-eye-line',
    empty: $localize`No inspections`,
    description: $localize`There are no inspections on this page.`,
    failed: $localize`The inspections could not be loaded`,
  };
}

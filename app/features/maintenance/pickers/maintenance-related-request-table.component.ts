/*
 * Lists the maintenance requests that match a filter given by the page around it. `ListPage` does
 * the loading in steps of 10 and holds the rows and the total, which the heading shows. Its loader
 * combines the filter with the paging values it is handed, and also reads the record of the
 * surrounding page. Columns, texts and row links are set here, so a parent needs to pass only the
 * filter and, if it likes, a text for the empty list.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { isSameValue } from '@app/ui/services/is-same-value';
import type { MaintenanceRecord, MaintenanceRequest } from '../api/maintenance';
import { maintenanceEStatus } from '../api/maintenance-labels';
import { RelatedMaintenanceRequestQuery } from '../api/maintenance-query';
import { isRecurring } from '../api/maintenance-recurring';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceApi } from '../api/maintenance.api';
import { assignedTo } from '../shared/assigned-to';

/** On the page of another record, the requests that concern it: `<maintenance-related-request-table [filter]="{ equipment_id }" />`. */
@Component({
  selector: 'maintenance-related-request-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, ViewSectionComponent],
  template: `
    <view-section heading="Requests" i18n-heading icon="ri-tools-line" [note]="list.total()">
      <list-rows [list]="list" [texts]="texts()" />
    </view-section>
  `,
})
export class MaintenanceRelatedRequestTableComponent {
  /**
   * Names the fields of a request that must match, such as the id of one piece of equipment.
   */
  readonly filter = input.required<FiltersOf<MaintenanceRecord>>();
  /** While there are none. */
  readonly description = input($localize`No requests`);

  private readonly maintenanceApi = inject(MaintenanceApi);
  /**
   * Optional, because the table may also stand where no `RecordPage` is provided; it is null then,
   * and the loader skips it.
   */
  private readonly page = inject<RecordPage<unknown>>(RecordPage, { optional: true });
  /**
   * Compares by content: a parent that passes a new object with the same values does not cause
   * another load.
   */
  private readonly asked = computed(() => this.filter(), { equal: isSameValue });
  /**
   * Computed, since `description` can change after the table has been created.
   */
  protected readonly texts = computed(() => ({ empty: this.description(), failed: $localize`The requests could not be loaded` }));
  /**
   * Created after the fields above, which its loader relies on.
   */
  protected readonly list = new ListPage<MaintenanceRequest, MaintenanceRecord>({
    appends: true,
    take: 10,
    right: { section: PermissionSection.Workorders, action: PermissionAction.View },
    // Both signals, the page's record and the filter, are read before the request is made. Reads
    // in a later callback would not be tracked, and a change to either would then go unnoticed.
    load: ({ custom }) => {
      // What is done on the page around it may bring further ones: both are read anew.
      this.page?.record();
      // A new query for each load: the filter is the same for all steps, while `custom` differs
      // from one to the next.
      return this.maintenanceApi.getList(new RelatedMaintenanceRequestQuery({ filter: this.asked(), custom }));
    },
    table: {
      columns: [
        {
          title: $localize`Request`,
          key: 'related-request',
          text: ({ title }) => title,
          // Shows `original_id`, whereas the link of the row goes by `id`; the two are separate
          // fields and must not be swapped.
          note: ({ original_id, property, unit }) => `#${original_id} · ${PropertyHelper.getName(property, unit?.name)}`,
          icon: (request) => (isRecurring(request) ? { icon: 'ri-repeat-line', title: $localize`Recurring` } : null),
          width: '2fr',
        },
        { title: $localize`Date initiated`, key: 'date-initiated', day: ({ initiated_at }) => initiated_at },
        {
          title: $localize`Assignee`,
          key: 'assignee',
          text: (request) => {
            // `assignedTo` gives the person and also the text for when there is none, so an
            // unassigned request shows that text instead of an empty cell.
            const { person, nobody } = assignedTo(request);
            return person?.name ?? nobody;
          },
        },
        { title: $localize`Status`, status: ({ status }) => status, options: maintenanceEStatus },
      ],
      link: ({ id }) => MaintenanceRoute.View(id),
    },
  });
}

import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { TableInfoDirective, TableInfoTitleDirective, TableSubtitleDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { isSameValue } from '@app/ui/services/is-same-value';
import type { MaintenanceRecord, MaintenanceRequest } from '../api/maintenance';
import { maintenanceEStatus } from '../api/maintenance-labels';
import { RelatedMaintenanceRequestQuery } from '../api/maintenance-query';
import { isRecurring } from '../api/maintenance-recurring';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceApi } from '../api/maintenance.api';

/** On the page of another record, the requests that concern it: `<maintenance-related-request-table [filter]="{ equipment_id }" />`. */
@Component({
  selector: 'maintenance-related-request-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    EStatusComponent,
    ListPageModule,
    DateFormatPipe,
    PropertyNamePipe,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableRowLinkDirective,
    TableSubtitleDirective,
    TooltipDirective,
    ViewSectionComponent,
  ],
  template: `
    <view-section heading="Requests" i18n-heading icon="ri-tools-line" [note]="list.total()">
      <list-rows [texts]="texts()">
        <ng-template let-requests [listRows]="list">
          <table size="sm" table>
            <thead>
              <tr>
                <th i18n>Request</th>
                <th i18n>Date initiated</th>
                <th i18n>Assignee</th>
                <th i18n>Status</th>
              </tr>
            </thead>
            <tbody>
              @for (request of requests; track request.id) {
                <tr data-test="related-request" [tableRowLink]="viewLink(request.id)">
                  <td>
                    <table-info>
                      <table-info-title data-test="related-table-title">
                        {{ request.title }}
                        @if (isRecurring(request)) {
                          <i aria-label="Recurring" class="ri-repeat-line" i18n-aria-label i18n-tooltip role="img" tooltip="Recurring"></i>
                        }
                      </table-info-title>
                      <table-subtitle
                        >#{{ request.original_id }} · {{ request.property | propertyName: request.unit?.name }}</table-subtitle
                      >
                    </table-info>
                  </td>
                  <td data-test="date-initiated">{{ request.initiated_at | dateFormat: 'date' }}</td>
                  <td data-test="assignee">
                    @if (request.assignee?.item?.name; as name) {
                      {{ name }}
                    } @else {
                      <ng-container i18n>Unassigned</ng-container>
                    }
                  </td>
                  <td><e-status isIcon [options]="statuses" [status]="request.status" /></td>
                </tr>
              }
            </tbody>
          </table>
        </ng-template>
      </list-rows>
    </view-section>
  `,
})
export class MaintenanceRelatedRequestTableComponent {
  readonly filter = input.required<FiltersOf<MaintenanceRecord>>();
  /** While there are none. */
  readonly description = input($localize`No requests`);

  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly page = inject<RecordPage<unknown>>(RecordPage, { optional: true });
  private readonly asked = computed(() => this.filter(), { equal: isSameValue });
  protected readonly statuses = maintenanceEStatus;
  protected readonly viewLink = MaintenanceRoute.View;
  protected readonly isRecurring = isRecurring;
  protected readonly texts = computed(() => ({ empty: this.description(), failed: $localize`The requests could not be loaded` }));
  protected readonly list = new ListPage<MaintenanceRequest, MaintenanceRecord>({
    appends: true,
    take: 10,
    right: { section: PermissionSection.Workorders, action: PermissionAction.View },
    load: ({ custom }) => {
      // What is done on the page around it may bring further ones: both are read anew.
      this.page?.record();
      return this.maintenanceApi.getList(new RelatedMaintenanceRequestQuery({ filter: this.asked(), custom }));
    },
  });
}

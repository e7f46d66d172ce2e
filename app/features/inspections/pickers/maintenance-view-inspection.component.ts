import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TableCellAlignDirective, TableTitleDirective } from '@app/ui/lists/table/table-pieces';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import type { InspectionItem } from '../api/inspection';
import { inspectionEStatus, inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';

/**
 * On the page of a maintenance request, the inspection in which it was found: the `inspection_record` of a request that was read with
 * `InspectionQueryHelper.ofRequest`.
 */
@Component({
  selector: 'maintenance-view-inspection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    EStatusComponent,
    LinkDirective,
    PropertyNamePipe,
    RouterLinkDirective,
    TableCellAlignDirective,
    TableComponent,
    TableTitleDirective,
    ViewSectionComponent,
  ],
  template: `
    @let shown = item();
    <view-section heading="Move-in/Move-out Inspection" i18n-heading icon="ri-search-eye-line">
      <table size="sm" table>
        <thead>
          <tr>
            <th i18n>Status</th>
            <th i18n>Required user</th>
            <th i18n>Property</th>
            <th i18n>Lease #</th>
            <th i18n>Type</th>
            <th><span class="visually-hidden" i18n>Actions</span></th>
          </tr>
        </thead>
        <tbody>
          <tr>
            <td data-test="table-status"><e-status isIcon [options]="statuses" [status]="shown.status" /></td>
            <td data-test="required-user"><table-title i18n>Required user</table-title>{{ user() ?? '—' }}</td>
            <td data-test="property">
              <table-title i18n>Property</table-title>
              <badge color="info">{{ shown.inspection.property | propertyName: shown.inspection.unit.name }}</badge>
            </td>
            <td data-test="lease"><table-title i18n>Lease #</table-title>{{ shown.inspection.lease?.name ?? '—' }}</td>
            <td data-test="type"><table-title i18n>Type</table-title>{{ types[shown.type] }}</td>
            <td tableCellAlign="right"><a data-test="view" i18n link size="sm" [routerLink]="link()">View</a></td>
          </tr>
        </tbody>
      </table>
    </view-section>
  `,
})
export class MaintenanceViewInspectionComponent {
  readonly item = input.required<InspectionItem>();

  private readonly isTenant = inject(UserService).isTenant();
  protected readonly statuses = inspectionEStatus;
  protected readonly types = inspectionTypeI18n;
  protected readonly user = computed(() => (this.isTenant ? this.item().inspection.recipient : this.item().inspection.client)?.name);
  protected readonly link = computed(() => InspectionRoute.View(this.item().id, this.item().type));
}

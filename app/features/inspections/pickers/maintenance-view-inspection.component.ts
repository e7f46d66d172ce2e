/*
 * Shows one inspection as a table with a single row, in a section of its own. The parent passes
 * the item, the template wraps it in an array because the table takes rows, and the column
 * definitions read their fields from it. Which person is named depends on whether the signed-in
 * user is a tenant.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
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
  imports: [ColumnTableComponent, ViewSectionComponent],
  template: `
    <view-section heading="Move-in/Move-out Inspection" i18n-heading icon="ri-search-eye-line">
      <column-table [rows]="[item()]" [table]="table" />
    </view-section>
  `,
})
export class MaintenanceViewInspectionComponent {
  readonly item = input.required<InspectionItem>();

  /**
   * Read once when the component is created, so a later change of role would not show.
   */
  private readonly isTenant = inject(UserService).isTenant();
  protected readonly table: RowTable<InspectionItem> = {
    columns: [
      { title: $localize`Status`, key: 'table-status', status: ({ status }) => status, options: inspectionEStatus },
      {
        title: $localize`Required user`,
        key: 'required-user',
        // A tenant sees the recipient, everyone else the client; if that person is missing, the
        // text is undefined.
        text: ({ inspection }) => (this.isTenant ? inspection.recipient : inspection.client)?.name,
        card: 'line',
      },
      {
        title: $localize`Property`,
        key: 'property',
        text: ({ inspection }) => PropertyHelper.getName(inspection.property, inspection.unit.name),
        card: 'title',
      },
      { title: $localize`Lease #`, key: 'lease', text: ({ inspection }) => inspection.lease?.name },
      { title: $localize`Type`, key: 'type', text: ({ type }) => inspectionTypeI18n[type], card: 'note' },
    ],
    // The row leads to the inspection through the same route that the lists use.
    link: ({ id, type }) => InspectionRoute.View(id, type),
  };
}

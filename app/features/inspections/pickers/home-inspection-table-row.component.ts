/*
 * Draws the cells of one inspection inside a table row for the home page. The parent binds an item
 * to the row, and the person, the link and the choice of button text are computed from it, so a
 * replaced item updates them together. The button leads to the same route either way; just its
 * text depends on canStart.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TableCellAlignDirective, TableTitleDirective } from '@app/ui/lists/table/table-pieces';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { InspectionItem } from '../api/inspection';
import { inspectionEStatus, inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';
import { InspectionHelper } from '../api/inspection.helper';

/**
 * The selector is an attribute on tr, so the host is the table row itself; an element of its own
 * between tbody and td would break the structure of the table. A missing person or expiration date
 * prints a dash, a missing lease prints nothing.
 */
@Component({
  selector: 'tr[homeInspectionTableRow]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    DateFormatPipe,
    EStatusComponent,
    PropertyNamePipe,
    RouterLinkDirective,
    TableCellAlignDirective,
    TableTitleDirective,
  ],
  template: `
    @let shown = item();
    <td><e-status isIcon [options]="statuses" [status]="shown.status" /></td>
    <td data-test="required-user"><table-title i18n>Required user</table-title>{{ user() ?? '—' }}</td>
    <td data-test="property">
      <table-title i18n>Property</table-title>{{ shown.inspection.property | propertyName: shown.inspection.unit.name }}
    </td>
    <td data-test="lease"><table-title i18n>Lease #</table-title>{{ shown.inspection.lease?.name }}</td>
    <td data-test="type"><table-title i18n>Type</table-title>{{ types[shown.type] }}</td>
    <td data-test="expired-on">
      <table-title i18n>Expiration date</table-title>{{ shown.expired_at ? (shown.expired_at | dateFormat: 'date') : '—' }}
    </td>
    <td tableCellAlign="right">
      <a btn-default data-test="action-button" size="sm" [routerLink]="link()">{{ canStart() ? startText : viewText }}</a>
    </td>
  `,
  styles: `
    [btn-default] {
      white-space: nowrap;
    }
  `,
  host: { 'data-po': 'inspection-item', 'data-test': 'inspection-record' },
})
export class HomeInspectionTableRowComponent {
  /**
   * The alias equals the attribute in the selector, so one binding on the tr both picks this
   * component and passes the record.
   */
  readonly item = input.required<InspectionItem>({ alias: 'homeInspectionTableRow' });

  protected readonly statuses = inspectionEStatus;
  protected readonly types = inspectionTypeI18n;
  protected readonly startText = $localize`Start inspection`;
  protected readonly viewText = $localize`View`;
  /**
   * Null or undefined from the helper becomes the dash in the template.
   */
  protected readonly user = computed(() => InspectionHelper.getInspectedUser(this.item()));
  /**
   * Kept until the item changes; id and type are both part of the address.
   */
  protected readonly link = computed(() => InspectionRoute.View(this.item().id, this.item().type));
  /** The landlord records what a tenant leaves. */
  protected readonly canStart = computed(
    () => InspectionHelper.isPending(this.item().status) && InspectionHelper.isMoveIn(this.item().type),
  );
}

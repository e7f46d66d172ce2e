/*
 * Shows one series with its facts and actions. The view page loads the record by its id, and the
 * facts and the creation date are computed from that record, so they follow when it changes. Both
 * assume that a record is there, so the template may read them only once it has loaded.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { equipmentCategoryName } from '@app/features/equipment/api/equipment-category-labels';
import { EquipmentRoute } from '@app/features/equipment/api/equipment-route';
import { PropertyDetailsInfoComponent } from '@app/features/properties/pickers/property-details-info.component';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { maintenanceRecurringEStatus, recurringRequestFrequencyI18n, reminderDayOffsetI18n } from '../../api/maintenance-recurring-labels';
import { MaintenanceRecurringApi } from '../../api/maintenance-recurring.api';
import { maintenanceRecurringList } from '../../api/maintenance-route';
import { MaintenanceCategoryHelper } from '../../category/api/maintenance-category.helper';
import { MaintenanceRelatedRequestTableComponent } from '../../pickers/maintenance-related-request-table.component';
import { HIDDEN } from '../../shared/assigned-to';
import { MaintenanceRecurringActionService } from '../maintenance-recurring-action.service';

/** One series, with what it has posted. */
@Component({
  selector: 'maintenance-recurring-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CreatedAtDirective,
    EStatusComponent,
    FactsComponent,
    MaintenanceRelatedRequestTableComponent,
    PropertyDetailsInfoComponent,
    RichTextComponent,
    ViewPageModule,
  ],
  templateUrl: './maintenance-recurring-view.component.html',
  host: { 'data-test': 'maintenance-recurring-view' },
})
export class MaintenanceRecurringViewComponent {
  private readonly actionService = inject(MaintenanceRecurringActionService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly maintenanceRecurringApi = inject(MaintenanceRecurringApi);

  protected readonly statuses = maintenanceRecurringEStatus;
  protected readonly page = new ViewPage({
    // Asks for the relations along with the record, since the facts read the categories and the
    // equipment from it. A new fact that needs another relation or field has to be added here too.
    load: (id) =>
      this.maintenanceRecurringApi.getItem(id, {
        fields: { user: ['name'], maintenance_request_category: ['name'], property_equipment: ['category_id', 'make'] },
        include: ['meta', 'property', 'property.avatar', 'unit', 'equipment', 'author', 'categories'],
      }),
    kind: $localize`Recurring request`,
    list: maintenanceRecurringList,
    // A series is named by its number, so the one with id 7 is called #7.
    name: ({ id }) => `#${id}`,
    // The same actions as in the list rows, built from the loaded record, so End disappears once
    // the record says the series is no longer active.
    actions: (recurring) => this.actionService.actionsFor(recurring),
  });

  /**
   * Runs only when read, and throws if that happens before the record is there. The equipment row
   * depends on equipment_id, not on the equipment itself: with an id but no record it still shows,
   * with the hidden text and no link. With a record but no make, the filter drops the empty part,
   * so the category name stands alone without a separator.
   */
  protected readonly facts = computed((): Fact[] => {
    const { categories, days_before, end_date, equipment, equipment_id, last_date, period, start_date } = this.page.record()!;
    // Passes an empty date through as it is, so the formatter is called only with a real one.
    const day = (date: string | null) => date && this.dateFormatService.format(date, 'date');
    return [
      { label: $localize`Category`, value: MaintenanceCategoryHelper.getFullName(categories), isWide: true, test: 'category' },
      {
        label: $localize`Equipment`,
        value: equipment ? [equipment.make, equipmentCategoryName(equipment.category_id)].filter(Boolean).join(' · ') : HIDDEN,
        link: equipment && EquipmentRoute.View(equipment.id),
        isShown: !!equipment_id,
        isWide: true,
        test: 'equipment',
      },
      { label: $localize`Frequency`, value: recurringRequestFrequencyI18n[period], test: 'period' },
      { label: $localize`Post in advance`, value: reminderDayOffsetI18n[days_before], test: 'days-before' },
      { label: $localize`Start date`, value: day(start_date), test: 'start-date' },
      { label: $localize`Posted until`, value: day(last_date), test: 'last-date' },
      { label: $localize`End date`, value: day(end_date), test: 'end-date' },
    ];
  });
  /**
   * Has the same precondition as the facts: the record must have loaded.
   */
  protected readonly createdOn = computed(() => this.dateFormatService.format(this.page.record()!.created_at, 'date'));
}

/*
 * Shows the page of one piece of equipment. `ViewPage` loads the record by id with all its related
 * records in one request and takes its name and its actions from the functions given here. The
 * images, the category, the warranty badge and the creation day are derived from `page.record()`,
 * so a reload renews them. Except for the images, they need a loaded record and must not be read
 * before.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { MaintenanceRelatedRequestTableComponent } from '@app/features/maintenance/pickers/maintenance-related-request-table.component';
import { PropertyDetailsInfoComponent } from '@app/features/properties/pickers/property-details-info.component';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import { type BadgeColor, BadgeComponent } from '@app/ui/display/status/badge.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ImageSliderComponent } from '@app/ui/media/image-slider.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { EquipmentWarrantyStatus, warrantyStatusOf } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';
import { equipmentCategoryName } from '../api/equipment-category-labels';
import { EquipmentWarrantyStatusLabels, equipmentIcon } from '../api/equipment-labels';
import { equipmentList } from '../api/equipment-route';
import { EquipmentActionService } from '../equipment-action.service';
import { EquipmentViewRecurringComponent } from './equipment-view-recurring.component';
import { EquipmentViewGeneralInfoComponent } from './equipment-view-general-info.component';

/**
 * Typed as a full record, so a new warranty status doesn't compile until it has a colour.
 */
const warrantyColors: Record<EquipmentWarrantyStatus, BadgeColor> = {
  [EquipmentWarrantyStatus.Active]: 'primary',
  [EquipmentWarrantyStatus.ExpireSoon]: 'warning',
  [EquipmentWarrantyStatus.Expired]: 'danger',
};

@Component({
  selector: 'equipment-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CreatedAtDirective,
    EquipmentViewGeneralInfoComponent,
    EquipmentViewRecurringComponent,
    FilesComponent,
    ImageSliderComponent,
    MaintenanceRelatedRequestTableComponent,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    PropertyDetailsInfoComponent,
    RichTextComponent,
    ViewPageModule,
  ],
  templateUrl: './equipment-view.component.html',
})
export class EquipmentViewComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly equipmentActionService = inject(EquipmentActionService);
  private readonly equipmentApi = inject(EquipmentApi);

  /**
   * A template reaches just the members of its class, so the imported function is made one.
   */
  protected readonly icon = equipmentIcon;
  /**
   * Seeing requests takes View on work orders; scheduling a check-up in the section for it takes
   * Create.
   */
  protected readonly maySeeRequests = permissionSignal({ section: PermissionSection.Workorders, action: PermissionAction.View });
  protected readonly page = new ViewPage({
    // The nested includes serve the check-up section: it reads `meta.status` to tell whether a
    // check-up has ended, so without the meta that question would fail.
    load: (id) =>
      this.equipmentApi.getItem(id, {
        include: [
          ...(['avatar', 'files', 'unit', 'property', 'author', 'maintenance_request_recurring'] as const),
          ...([
            'maintenance_request_recurring.meta',
            'maintenance_request_recurring.property',
            'maintenance_request_recurring.unit',
          ] as const),
        ],
      }),
    kind: $localize`Equipment`,
    list: equipmentList,
    name: ({ make }) => make,
    actions: (equipment) => this.equipmentActionService.actionsFor(equipment),
  });
  /**
   * Can be read before the record is there: the empty object then gives no avatar and so an empty
   * list. Where there is an avatar there is a record too, which is why `make` can be asserted.
   */
  protected readonly images = computed(() => {
    const { avatar, make } = this.page.record() ?? {};
    return avatar ? [{ file: avatar, alt: make!, isMain: true }] : [];
  });
  /**
   * The assertion holds once the record has loaded. A computed runs when it is first read, so
   * creating it earlier does no harm, but reading it earlier would throw.
   */
  protected readonly category = computed(() => equipmentCategoryName(this.page.record()!.category_id));
  protected readonly warranty = computed(() => {
    const today = this.dateFormatService.today();
    // The two ends of the time that counts as soon, both in the format of the database: on 1 March
    // they are 1 March and 31 March. The array has exactly two entries, so both can be asserted
    // below.
    const [first, last] = [today, today.addDays(30)].map((day) => day.format(NamedFormats.DBDateString));
    const status = warrantyStatusOf(this.page.record()!, first!, last!);
    // Without a status there is no badge, and the falsy value is passed on. Otherwise the label
    // and the colour are looked up by the same status.
    return status && { label: EquipmentWarrantyStatusLabels[status], color: warrantyColors[status] };
  });
  /**
   * Needs the loaded record, as `category` does.
   */
  protected readonly createdOn = computed(() => this.dateFormatService.format(this.page.record()!.created_at, 'date'));
}

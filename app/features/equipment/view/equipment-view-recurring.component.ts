/*
 * Shows the check-up of a piece of equipment and lets one be scheduled when none is running. Two
 * questions are kept apart: `canSchedule` decides whether the button is there at all, and
 * `refusal` whether it is disabled and which reason its tooltip gives. Scheduling opens a modal
 * and then sends a reload event. The new check-up isn't written into the equipment here but has to
 * come back through the input.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { MaintenanceRecurringStatusHelper } from '@app/features/maintenance/api/maintenance-recurring';
import { maintenanceRecurringTable } from '@app/features/maintenance/pickers/maintenance-recurring-table';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import type { Equipment } from '../api/equipment';
import { EquipmentActionService } from '../equipment-action.service';

/** The check-ups of a piece of equipment, which post their requests by themselves. */
@Component({
  selector: 'equipment-view-recurring',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ColumnTableComponent,
    LinkDirective,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    TooltipWrapperComponent,
    ViewSectionComponent,
  ],
  template: `
    <view-section heading="Check up" i18n-heading icon="ri-repeat-line">
      @if (canSchedule()) {
        <panel-main-actions>
          <tooltip-wrapper tooltipDirection="bottom" [templateRef]="button" [tooltip]="refusal() ?? ''" [tooltipDisabled]="!refusal()" />
        </panel-main-actions>
      }
      @if (equipment().maintenance_request_recurring; as recurring) {
        <column-table [rows]="[recurring]" [table]="table" />
      } @else {
        <panel-main-placeholder i18n>No check up scheduled</panel-main-placeholder>
      }
    </view-section>
    <ng-template #button>
      <button data-test="schedule-check-up-button" i18n link type="button" [disabled]="!!refusal()" (click)="schedule()">
        Schedule check up
      </button>
    </ng-template>
  `,
})
export class EquipmentViewRecurringComponent {
  readonly equipment = input.required<Equipment>();

  private readonly equipmentActionService = inject(EquipmentActionService);
  /** The page around it loads anew. */
  private readonly events = inject(ActionEventService);
  /**
   * Creating a check-up goes by the right on work orders, not by the one on properties.
   */
  private readonly mayCreate = permissionSignal({ section: PermissionSection.Workorders, action: PermissionAction.Create });

  protected readonly table = maintenanceRecurringTable;
  /**
   * A check-up that has ended doesn't stand in the way of a new one, though it is still shown in
   * the table. While one is running the button is absent, so a second can't be started from here.
   */
  protected readonly canSchedule = computed(() => {
    const { maintenance_request_recurring: recurring } = this.equipment();
    return !recurring || MaintenanceRecurringStatusHelper.isEnded(recurring.meta.status);
  });
  /**
   * Null means that nothing stands in the way. The permission is asked first: someone who lacks it
   * is not told to assign a property, which wouldn't help them.
   */
  protected readonly refusal = computed(() => {
    if (!this.mayCreate()) return PERMISSION_TOOLTIP;
    return this.equipment().property ? null : $localize`You'll need to assign the property first.`;
  });

  /**
   * Doesn't ask `refusal` itself but relies on the disabled button, so another caller would have
   * to check it first.
   */
  protected async schedule(): Promise<void> {
    // A falsy result from the modal leaves the page as it is; the reload follows when there is
    // something to show.
    if (await this.equipmentActionService.openRecurringModal(this.equipment())) this.events.action$.next({ type: 'reload' });
  }
}

/*
 * Lists the equipment of a maintenance request and offers a button to add more. Two permissions
 * shape the panel: the one to view properties decides between a link and plain text for a piece,
 * and together with the one to edit work orders it governs the button. Adding opens a modal with
 * the current request. The component does not change its input itself; after a successful save it
 * sends a reload event and relies on a new request coming in from outside.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { equipmentCategoryName } from '@app/features/equipment/api/equipment-category-labels';
import { EquipmentRoute } from '@app/features/equipment/api/equipment-route';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceConfig } from '../api/maintenance-terms';

/**
 * Kept as constants because each right is used twice: to ask whether the user has it, and to name
 * it as the missing one.
 */
const editRight = { section: PermissionSection.Workorders, action: PermissionAction.Edit };
const equipmentRight = { section: PermissionSection.Properties, action: PermissionAction.View };

/** What has to be repaired, as far as it is on record. */
@Component({
  selector: 'maintenance-view-equipment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkAddDirective,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    PermissionTooltipDirective,
    RouterLinkDirective,
  ],
  template: `
    <panel-main data-test="equipment">
      <panel-main-header>
        <panel-main-title i18n>Equipment</panel-main-title>
        @if (canAdd()) {
          <panel-main-actions>
            <button *permissionTooltip="missingRight()" data-test="add-equipment" i18n link-add type="button" (click)="add()">
              Add equipment
            </button>
          </panel-main-actions>
        }
      </panel-main-header>
      <panel-main-body panelMainBodyPadding>
        @for (piece of pieces(); track piece.id) {
          <div class="piece" data-test="equipment-item">
            <i aria-hidden="true" class="ri-tools-fill"></i>
            <div>
              @if (maySeeEquipment()) {
                <a [routerLink]="viewLink(piece.id)">{{ piece.make }}</a>
              } @else {
                <b>{{ piece.make }}</b>
              }
              <small>{{ piece.category }}</small>
            </div>
          </div>
        } @empty {
          <panel-main-placeholder>{{ maySeeEquipment() ? texts.none : texts.hidden }}</panel-main-placeholder>
        }
      </panel-main-body>
    </panel-main>
  `,
  styles: `
    panel-main-body {
      display: grid;
      gap: var(--space-3);
      padding-top: 0;
    }

    .piece {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      min-width: 0;
    }

    i {
      display: grid;
      place-items: center;
      width: 40px;
      height: 40px;
      border-radius: var(--radius);
      background: var(--info-tint);
      color: var(--info);
      font-size: 20px;
    }

    a,
    b {
      color: var(--ink);
      font-weight: 600;
    }

    a:hover {
      text-decoration: underline;
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class MaintenanceViewEquipmentComponent {
  readonly item = input.required<MaintenanceRequest>();
  /**
   * Off unless the parent sets it. The transform lets it be written as a bare attribute, which
   * counts as true.
   */
  readonly canManage = input(false, { transform: booleanAttribute });

  private readonly events = inject(ActionEventService);
  private readonly modalService = inject(ModalService);
  private readonly hasMaintenancePermission = permissionSignal(editRight);
  /**
   * Also picks the text for an empty list: without this right the user reads that equipment is
   * hidden, not that there is none.
   */
  protected readonly maySeeEquipment = permissionSignal(equipmentRight);
  /**
   * The route builder itself, called in the template with the id of a piece.
   */
  protected readonly viewLink = EquipmentRoute.View;
  protected readonly texts = { none: $localize`No equipment added`, hidden: $localize`Equipment is hidden from you` };
  /**
   * The button goes away once the request holds the maximum, the same constant that the modal
   * states as its limit. A missing permission does not remove it; that is left to the tooltip
   * directive.
   */
  protected readonly canAdd = computed(() => this.canManage() && this.item().equipment.length < MaintenanceConfig.MAX_EQUIPMENT);
  /** It takes both. */
  protected readonly missingRight = computed(() => (this.hasMaintenancePermission() ? equipmentRight : editRight));
  /**
   * Copies each piece and adds the readable name of its category, leaving the request from the
   * input untouched.
   */
  protected readonly pieces = computed(() =>
    this.item().equipment.map((piece) => ({ ...piece, category: equipmentCategoryName(piece.category_id) })),
  );

  protected async add(): Promise<void> {
    // Loaded on the first click, so the modal and its form code stay out of the initial bundle.
    // The promise is passed on without being awaited here.
    const modal = import('./maintenance-add-equipment-modal.component').then((file) => file.MaintenanceAddEquipmentModalComponent);
    // The modal closes with true after a save. Any falsy answer, as after a cancel, skips the
    // reload.
    if (await this.modalService.ask(modal, this.item())) this.events.action$.next({ type: 'reload' });
  }
}

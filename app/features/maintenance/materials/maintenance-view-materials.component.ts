/*
 * Shows the materials of a request in a table, shortened at first, and offers adding, editing and
 * deleting to those who may manage them. Everything on display is computed from `item`; the
 * component keeps no list of its own. Adding and deleting go through the action service, which
 * updates the store, and the table changes once the parent passes in the new `item`. Editing leads
 * to the form of the whole request.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, signal } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { right } from '../actions/request-actions';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceAddCategory, MaintenanceConfig } from '../api/maintenance-terms';
import { MaintenanceMaterialActionService } from './maintenance-material-action.service';

/** What a job has taken. */
@Component({
  selector: 'maintenance-view-materials',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ColumnTableComponent,
    LinkAddDirective,
    LinkDirective,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    PermissionTooltipDirective,
  ],
  template: `
    <panel-main data-test="materials-section">
      <panel-main-header>
        <panel-main-title i18n>Materials</panel-main-title>
        @if (canAdd()) {
          <panel-main-actions>
            <button *permissionTooltip="editRight" data-test="add-materials" i18n link-add type="button" (click)="add()">
              Add materials
            </button>
          </panel-main-actions>
        }
      </panel-main-header>
      <panel-main-body>
        @if (rows().length) {
          <column-table data-test="materials" [rows]="shown()" [table]="table()" />
          @if (shown().length < rows().length) {
            <button data-test="show-all" i18n link type="button" (click)="isWhole.set(true)">Show all {{ rows().length }}</button>
          }
        } @else {
          <panel-main-placeholder i18n>No materials added</panel-main-placeholder>
        }
      </panel-main-body>
    </panel-main>
  `,
  styles: `
    panel-main-placeholder {
      margin: 0 var(--space-5) var(--space-5);

      @media (max-width: 767.98px) {
        margin: 0 var(--space-4) var(--space-4);
      }
    }

    panel-main-body {
      display: flow-root;
    }

    [data-test='show-all'] {
      margin: var(--space-3) var(--space-5);
    }
  `,
})
export class MaintenanceViewMaterialsComponent {
  /**
   * Must follow the store for a change to become visible, as nothing here applies the result of an
   * action.
   */
  readonly item = input.required<Pick<MaintenanceRequest, 'id' | 'materials'>>();
  /**
   * Decides whether the add button and the row menus exist at all; the edit right is then handed
   * to each of them separately.
   */
  readonly canManage = input(false, { transform: booleanAttribute });

  private readonly materialActionService = inject(MaintenanceMaterialActionService);
  protected readonly editRight = right(PermissionAction.Edit);
  /**
   * With a limit of 10, the button is there at 9 materials and gone at 10. This also keeps the
   * modal from opening with no room for its one required row.
   */
  protected readonly canAdd = computed(() => this.canManage() && this.item().materials.length < MaintenanceConfig.MAX_MATERIALS);
  /**
   * Only ever turned on: once expanded, the table stays whole for as long as the component lives,
   * also when materials are added.
   */
  protected readonly isWhole = signal(false);
  protected readonly rows = computed(() => this.item().materials);
  /**
   * Spreading `false` adds no property, so without `canManage` the table has no `actions` key
   * rather than one that yields empty menus.
   */
  protected readonly table = computed((): RowTable<MaintenanceRequest['materials'][number]> => ({
    columns: [
      { title: $localize`Item`, key: 'material-name', text: ({ name }) => name },
      { title: $localize`Quantity`, key: 'material-quantity', count: ({ quantity }) => quantity, card: 'corner' },
    ],
    ...(this.canManage() && { actions: ({ id }) => this.actionsFor(id) }),
  }));
  /**
   * If 5 fit on the page and there are 12, the first 5 are shown and the button offers all 12.
   * With 5 or fewer the slice is the complete list and the button stays away, since the template
   * compares both lengths.
   */
  protected readonly shown = computed(() => (this.isWhole() ? this.rows() : this.rows().slice(0, MaintenanceConfig.MATERIALS_ON_PAGE)));

  /**
   * The outcome is not needed here, because a success shows up through `item`. The text is what
   * the modal displays above its rows.
   */
  protected add(): void {
    void this.materialActionService.add(this.item(), $localize`Whoever reads the request sees what the job has taken.`);
  }

  /**
   * Builds the menu of one row, which needs the material's id for deleting but the request's id
   * for the edit link.
   */
  private actionsFor(materialId: number | string): Action[] {
    const item = this.item();
    // A material has no form of its own, so the link to the request's form carries the materials
    // section along.
    const queryParams = { section: MaintenanceAddCategory.Materials };
    return [
      editAction({ link: MaintenanceRoute.Edit(item.id), queryParams, right: right(PermissionAction.Edit) }),
      // The page stays: only a deleted request closes it.
      deleteAction({
        type: 'remove-material',
        // Passes the request with its list, from which the service takes the deleted material out
        // before it updates the store.
        run: () => this.materialActionService.delete(materialId, item),
        right: right(PermissionAction.Edit),
      }),
    ];
  }
}

import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { TableCellAlignDirective, TableMenuBtnIconDirective } from '@app/ui/lists/table/table-pieces';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { right } from '../actions/request-actions';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceAddCategory } from '../api/maintenance-terms';
import { MaintenanceMaterialActionService } from './maintenance-material-action.service';

/** What a job has taken. */
@Component({
  selector: 'maintenance-view-materials',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, TableCellAlignDirective, TableComponent, TableMenuBtnIconDirective],
  template: `
    <table table>
      <thead>
        <tr>
          <th i18n>Item</th>
          <th i18n tableCellAlign="right">Quantity</th>
          @if (canManage()) {
            <th><span class="visually-hidden" i18n>Actions</span></th>
          }
        </tr>
      </thead>
      <tbody data-test="materials">
        @for (row of rows(); track row.id) {
          <tr>
            <td data-test="material-name">{{ row.name }}</td>
            <td data-test="material-quantity" tableCellAlign="right">{{ row.quantity }}</td>
            @if (canManage()) {
              <td tableCellAlign="right">
                <action-menu [actions]="row.actions"><table-menu-btn-icon /></action-menu>
              </td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
})
export class MaintenanceViewMaterialsComponent {
  readonly item = input.required<Pick<MaintenanceRequest, 'id' | 'materials'>>();
  readonly canManage = input(false, { transform: booleanAttribute });

  private readonly materialActionService = inject(MaintenanceMaterialActionService);
  protected readonly rows = computed(() =>
    this.item().materials.map((material) => ({ ...material, actions: this.actionsFor(material.id) })),
  );

  private actionsFor(materialId: number | string): Action[] {
    const item = this.item();
    const queryParams = { section: MaintenanceAddCategory.Materials };
    return [
      editAction({ link: MaintenanceRoute.Edit(item.id), queryParams, right: right(PermissionAction.Edit) }),
      // The page stays: only a deleted request closes it.
      deleteAction({
        type: 'remove-material',
        run: () => this.materialActionService.delete(materialId, item),
        right: right(PermissionAction.Edit),
      }),
    ];
  }
}

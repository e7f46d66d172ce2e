/*
 * Connects a unit with the general action menu: the service tells which actions the unit has, and
 * the menu shows them around the projected trigger.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { Unit } from '../../api/unit';
import { UnitActionService } from '../../forms/unit-action.service';

/** The menu of a unit. Its trigger is its content. */
@Component({
  selector: 'unit-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent],
  template: `<action-menu [actions]="actions()"><ng-content /></action-menu>`,
})
export class UnitActionComponent {
  readonly item = input.required<Unit>();

  private readonly unitActionService = inject(UnitActionService);
  /**
   * Worked out anew for another unit object, not for one that was changed in place.
   */
  protected readonly actions = computed(() => this.unitActionService.actionsFor(this.item()));
}

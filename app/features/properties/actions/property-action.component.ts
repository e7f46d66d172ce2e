/*
 * Wraps its content in an action menu whose entries come from `PropertyActionService.actionsFor`.
 * They are computed from `item`, so they follow when another property object is passed in, but not
 * when the present one is mutated.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { Property } from '../api/property';
import { PropertyActionService } from './property-action.service';

/** The menu of a property. Its trigger is its content. */
@Component({
  selector: 'property-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent],
  template: `<action-menu [actions]="actions()"><ng-content /></action-menu>`,
})
export class PropertyActionComponent {
  readonly item = input.required<Property>();

  private readonly propertyActionService = inject(PropertyActionService);
  protected readonly actions = computed(() => this.propertyActionService.actionsFor(this.item()));
}

/*
 * Turns one contact into the actions the tenant service offers for it and hands them to the shared
 * action menu. The list is a computed value over the required input, so binding another contact
 * rebuilds it with no handler here.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { ActedContact } from '../../contact/shared/contact-action.service';
import { TenantActionService } from './tenant-action.service';

/** The menu of a tenant. Its trigger is its content. */
@Component({
  selector: 'tenant-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent],
  template: `<action-menu [actions]="actions()"><ng-content /></action-menu>`,
})
export class TenantActionComponent {
  readonly item = input.required<ActedContact>();

  private readonly tenantActionService = inject(TenantActionService);
  protected readonly actions = computed(() => this.tenantActionService.actionsFor(this.item()));
}

import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { Property } from '../api/property';
import { PropertyRoute } from '../api/property-route';
import { PropertyActionService } from './property-action.service';

const right = (action: PermissionAction) => ({ section: PermissionSection.Properties, action });

/** The menu of a property. Its trigger is its content. */
@Component({
  selector: 'property-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent],
  template: `<action-menu [actions]="actions()"><ng-content /></action-menu>`,
})
export class PropertyActionComponent {
  readonly item = input.required<Property>();

  private readonly events = inject(ActionEventService);
  private readonly propertyActionService = inject(PropertyActionService);

  protected readonly actions = computed((): Action[] => {
    const { id, archived_at, meta } = this.item();
    const service = this.propertyActionService;
    return [
      {
        label: $localize`Edit`,
        icon: 'ri-pencil-line',
        link: PropertyRoute.Edit(id),
        right: right(PermissionAction.Edit),
        test: 'edit',
      },
      {
        label: $localize`Unarchive`,
        icon: 'ri-inbox-unarchive-line',
        run: () => this.tell('unarchive', service.unarchive(id)),
        isShown: !!archived_at,
        right: right(PermissionAction.Edit),
        test: 'unarchive',
      },
      {
        label: $localize`Archive`,
        icon: 'ri-archive-line',
        run: () => this.tell('archive', service.archive(id)),
        isShown: !archived_at && !meta.has_active_lease,
        right: right(PermissionAction.Edit),
        test: 'archive',
      },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        run: () => this.tell('delete', service.delete(id)),
        right: right(PermissionAction.Delete),
        isDanger: true,
        test: 'delete',
      },
    ];
  });

  /** The list around the menu loads anew. */
  private async tell(type: string, done: Promise<boolean>): Promise<void> {
    if (await done) this.events.action$.next({ type, item: this.item() });
  }
}

import { ChangeDetectionStrategy, ChangeDetectorRef, Component, computed, inject, input, signal } from '@angular/core';
import { isRefused } from '@app/core/http/error-body';
import { RefusedChanges } from '@app/core/http/refused-changes';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import type { RawParams } from '@uirouter/core';
import { ActionEventService } from '../../display/menu/action-event.service';
import { MenuItemDirective } from '../../display/menu/menu-item.directive';
import { MenuComponent } from '../../display/menu/menu.component';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { PERMISSION_TOOLTIP } from '../../permissions/permission-tooltip.directive';

/** What can be done with a record: the same for its card, its row and the head of its page. */
export interface Action {
  label: string;
  icon?: string;
  /** An in-app path. Without one, `run` does the work. */
  link?: string;
  queryParams?: RawParams;
  /** Once it has resolved with true, the list or the page around the menu loads anew. After a "delete", the page closes. */
  run?: () => unknown;
  /** "edit", "delete": for what is around the menu, and for tests. */
  type?: string;
  /** At the head of a page it stands by itself, while it can be done. "edit" does so anyway. */
  isButton?: boolean;
  /** What is to be done next: the main button of its page, at the foot of phones. A second one stands before it, to be taken instead. */
  isNext?: boolean;
  /** Off: it makes no sense for this record. */
  isShown?: boolean;
  right?: Permission;
  /** Why it can't be done now. It stays in sight, and says so. */
  refusal?: string | null;
  isDanger?: boolean;
}

/** A menu of actions. Its trigger is its content: `<action-menu [actions]="actions()"><button menuBtnIcon></button></action-menu>`. */
@Component({
  selector: 'action-menu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MenuComponent, MenuItemDirective, RouterLinkDirective, TooltipDirective],
  templateUrl: './action-menu.component.html',
  host: { '[hidden]': '!entries().length' },
})
export class ActionMenuComponent {
  readonly actions = input.required<readonly Action[]>();

  private readonly changeDetectorRef = inject(ChangeDetectorRef);
  private readonly events = inject(ActionEventService, { optional: true });
  private readonly permissionService = inject(PermissionService);
  private readonly refusedChanges = inject(RefusedChanges);

  protected readonly entries = computed(() =>
    this.actions()
      .filter(({ isShown = true }) => isShown)
      .map((action) => ({ ...action, refusal: this.isForbidden(action) ? PERMISSION_TOOLTIP : action.refusal })),
  );

  private readonly isDrawn = signal(false);
  /** Nothing before it opens: a list has one menu for each row. */
  protected readonly drawn = computed(() => (this.isDrawn() ? this.entries() : []));

  protected draw(): void {
    this.isDrawn.set(true);
    this.changeDetectorRef.detectChanges();
  }

  protected async run({ run, type = 'reload' }: Action): Promise<void> {
    try {
      if ((await run?.()) === true) this.events?.action$.next({ type });
    } catch (error) {
      if (isRefused(error)) this.refusedChanges.next();
      throw error;
    }
  }

  private isForbidden({ right }: Action): boolean {
    return !!right && !this.permissionService.hasPermission(right.section, right.action);
  }
}

/*
 * Gives renters a menu whose one action deletes their application, shown only where the
 * application's rules allow it. The deletion itself is left to the shared action service.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import type { Application } from '../api/application';
import { SharedApplicationActionService } from '../edit/shared-application-action.service';

/** What renters do with their own application: for its card and the head of its page. */
@Component({
  selector: 'renter-application-action-menu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, MenuBtnIconDirective],
  template: '<action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>',
})
export class RenterApplicationActionMenuComponent {
  readonly application = input.required<Pick<Application, 'id' | 'rules'>>();

  private readonly sharedApplicationActionService = inject(SharedApplicationActionService);
  /**
   * Computed, so a record loaded anew with other rules shows or hides the action. The id is read
   * only when the action runs, and is therefore the current one.
   */
  protected readonly actions = computed(() => [
    deleteAction({ isShown: this.application().rules.delete.allowed, run: () => this.delete() }),
  ]);

  private async delete(): Promise<boolean> {
    // Reduces whatever the service gives back to true or false, the result that the action's run
    // passes on.
    return !!(await this.sharedApplicationActionService.deleteApplication(this.application().id, $localize`Changes have been saved`));
  }
}

/*
 * Wraps the shared action menu for one application: it works out the entries from the inputs and
 * puts in either a text button or an icon button to open them. The entries come from
 * applicationActions, which gets the action service along with the application.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { MenuBtnDirective } from '@app/ui/display/menu/menu-btn.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { type ActedApplication, ApplicationActionService } from './application-action.service';
import { applicationActions } from './application-actions';

/** What a landlord can do with an application: for its row, its card and the head of its page. */
@Component({
  selector: 'application-action-menu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, MenuBtnDirective, MenuBtnIconDirective],
  template: `
    <action-menu [actions]="actions()">
      @switch (menuBtnType()) {
        @case ('text') {
          <button menuBtn type="button"></button>
        }
        @default {
          <button menuBtnIcon type="button"></button>
        }
      }
    </action-menu>
  `,
})
export class ApplicationActionMenuComponent {
  readonly application = input.required<ActedApplication>();
  /**
   * Only 'text' gives the text button; any other value ends up with the icon.
   */
  readonly menuBtnType = input<string>('icon');
  /** With the entries that open the application. */
  readonly showViewActions = input(false, { transform: booleanAttribute });

  private readonly applicationActionService = inject(ApplicationActionService);
  /**
   * Worked out again when the application or showViewActions changes, so the entries keep up with
   * the inputs.
   */
  protected readonly actions = computed(() =>
    applicationActions(this.application(), this.applicationActionService, this.showViewActions()),
  );
}

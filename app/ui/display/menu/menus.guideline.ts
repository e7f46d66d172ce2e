/*
 * Holds the state behind an example page for menus, whose markup is in its own template. Form
 * controls keep the settings that can be changed, fixed values supply people and a forbidden rule,
 * and a chosen action ends up in a signal as a sentence. Nothing here is loaded or saved, so each
 * new instance starts from the same values.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { ControlCheckboxComponent } from '../../forms/checkbox/control-checkbox.component';
import { ControlChoiceItemDirective } from '../../forms/choices/control-choice-item.directive';
import { ControlRadioGroupComponent } from '../../forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '../../forms/choices/control-radio-point.component';
import { ActionRuleDirective } from '../../permissions/action-rule.directive';
import { AvatarMenuComponent } from '../avatar/avatar-menu.component';
import { AvatarComponent } from '../avatar/avatar.component';
import { HeaderPageNavTriggerComponent } from './header-page-nav-trigger.component';
import { MenuContextTriggerDirective } from './menu-context-trigger.directive';
import { MenuModule } from './menu.module';

/**
 * The styles reach only elements written in this component's template. A menu-custom from there
 * keeps them even when its menu draws it in an overlay, since the scope goes with the template and
 * not with the place in the page.
 */
@Component({
  selector: 'guideline-menus',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionRuleDirective,
    AvatarComponent,
    AvatarMenuComponent,
    BtnDefaultDirective,
    ControlCheckboxComponent,
    ControlChoiceItemDirective,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    HeaderPageNavTriggerComponent,
    MenuContextTriggerDirective,
    MenuModule,
    ReactiveFormsModule,
    RouterLinkActiveDirective,
    RouterLinkDirective,
  ],
  templateUrl: './menus.guideline.html',
  styles: `
    .states {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-5);
      margin-top: var(--space-5);
    }

    .area {
      padding: var(--space-3);
      border-radius: var(--radius);
      background: var(--page);
    }

    menu-custom {
      display: grid;
      gap: var(--space-3);
      justify-items: start;
      padding: var(--space-3);
    }
  `,
})
export default class MenusGuideline {
  /**
   * Static, so it can be read from the class without creating the page.
   */
  static readonly replaced = { what: 'What can be done with a record', by: 'view' };

  /**
   * Being nonNullable, it goes back to true on a reset and not to null. The colour below returns
   * to danger in the same way.
   */
  protected readonly isDisabled = new FormControl(true, { nonNullable: true });
  protected readonly color = new FormControl<'default' | 'danger'>('danger', { nonNullable: true });
  /**
   * Null until something is set. This one holds a single number, the team below a list of them.
   */
  protected readonly person = new FormControl<number | null>(null);
  protected readonly team = new FormControl<number[] | null>(null);
  protected readonly forbidden = ActionRule.forbid('unpaid', 'The deposit has not been paid yet.');
  /**
   * A signal, so that the OnPush view is drawn again when say() changes it.
   */
  protected readonly said = signal('');
  protected readonly people = [
    { id: 1, name: 'Ann Lee' },
    { id: 2, name: 'Ben Kowalski' },
    { id: 3, name: 'Carla Díaz-Montgomery' },
  ];

  /**
   * Replaces the last sentence: say('Print') leaves "Print was chosen".
   */
  protected say(action: string): void {
    this.said.set(`${action} was chosen`);
  }
}

/*
 * Turns its host into an icon button that triggers a menu, with the disabled state handled by the
 * trigger directive it carries.
 */
import { Directive, booleanAttribute, input } from '@angular/core';
import type { ButtonColor, ButtonSize } from '../../buttons/button-base.directive';
import { MenuTriggerDirective } from './menu-trigger.directive';

/** The dots that open a menu of actions. */
@Directive({
  selector: 'menu-btn-icon, [menuBtnIcon], menu-trigger-card, [menuTriggerCard]',
  hostDirectives: [{ directive: MenuTriggerDirective, inputs: ['disabled'] }],
  host: {
    class: 'm-button-icon menu-btn-icon',
    '[class]': '`${color()} ${size()} ${icon()} ${hasBorder() ? "transparent" : "no-background"}`',
    '[attr.title]': 'title()',
    '[attr.aria-label]': 'title()',
  },
})
export class MenuBtnIconDirective {
  readonly size = input<ButtonSize>('md');
  readonly color = input<ButtonColor>('neutral');
  readonly icon = input('ri-more-fill');
  /**
   * Chooses between two classes: with all defaults the host gets "neutral md ri-more-fill
   * no-background", with a border "transparent" replaces the last.
   */
  readonly hasBorder = input(false, { transform: booleanAttribute });
  /**
   * Serves as tooltip and as accessible name, since an icon has no text to read out.
   */
  readonly title = input($localize`Actions`);
}

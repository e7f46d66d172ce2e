/*
 * Looks like the plain counter, but acts as a menu's trigger through `MenuTriggerDirective`. Frame
 * and size come from two more host directives, whose inputs it passes on.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MenuTriggerDirective } from '../menu/menu-trigger.directive';
import { AvatarBorderDirective } from './avatar-parts';
import { AvatarSizeDirective } from './avatar-size.directive';

/** Opens the menu of the avatars that had no room. */
@Component({
  selector: 'menu-trigger',
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [
    MenuTriggerDirective,
    { directive: AvatarBorderDirective, inputs: ['isActive'] },
    { directive: AvatarSizeDirective, inputs: ['size'] },
  ],
  host: { class: 'avatar-counter avatar-base', '[attr.aria-label]': 'label()' },
  template: `+{{ count() }}`,
})
export class MenuTriggerComponent {
  readonly count = input.required<number>();

  /**
   * Gives screen readers words for the number: "+3" is read as "3 more", in the page's language.
   */
  protected label(): string {
    return $localize`${this.count()} more`;
  }
}

/*
 * Styles its host as a text button that triggers a menu, and gives it a label if the template left
 * it empty.
 */
import { type AfterContentInit, Directive, ElementRef, inject, input, signal } from '@angular/core';
import type { ButtonColor, ButtonSize } from '../../buttons/button-base.directive';
import { MenuTriggerDirective } from './menu-trigger.directive';

/** The text button that opens a menu, of actions unless it says something else. */
@Directive({
  selector: 'menu-btn, [menuBtn]',
  hostDirectives: [{ directive: MenuTriggerDirective, inputs: ['disabled'] }],
  host: { class: 'menu-btn m-button transparent', '[class]': 'color() + " " + size()', '[attr.title]': 'text() || title()' },
})
export class MenuBtnDirective implements AfterContentInit {
  readonly size = input<ButtonSize>('md');
  readonly color = input<ButtonColor>('neutral');
  readonly title = input('');

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly text = signal('');

  /**
   * Waits for the content, as the constructor would run before the label is there.
   */
  ngAfterContentInit(): void {
    // Spaces alone count as empty.
    if (!this.host.textContent.trim()) this.host.append($localize`Actions`);
    // Read after the step above, so the tooltip covers the default as well: an empty host yields
    // "Actions", " Export " yields "Export".
    this.text.set(this.host.textContent.trim());
  }
}

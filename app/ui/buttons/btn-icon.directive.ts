import { Directive, computed, input } from '@angular/core';
import { ButtonBaseDirective } from './button-base.directive';

/** A button of an icon alone. Its title or tooltip is also its name for screen readers. */
@Directive({ selector: '[btn-icon]', host: { '[attr.aria-label]': 'name()' } })
export class BtnIconDirective extends ButtonBaseDirective {
  readonly label = input<string>(undefined, { alias: 'aria-label' });

  protected readonly kind: string = 'm-button-icon';
  protected readonly name = computed(() => this.label() || this.hint());
}

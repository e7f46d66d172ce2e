/*
 * An icon button whose cross is set through `setOptions`, so an `icon` in the template cannot
 * replace it.
 */
import { Directive, computed } from '@angular/core';
import { BtnIconDirective } from './btn-icon.directive';

/** The cross that closes what it stands in. */
@Directive({ selector: 'button[btnClose]', host: { type: 'button' } })
export class BtnCloseDirective extends BtnIconDirective {
  protected override readonly defaultColor = 'neutral';
  /**
   * Unlike in the base, a tooltip is not asked for the name.
   */
  protected override readonly hint = computed(() => this.title() ?? $localize`Close`);

  constructor() {
    super();
    this.setOptions({ icon: 'ri-close-line', transparent: true });
  }
}

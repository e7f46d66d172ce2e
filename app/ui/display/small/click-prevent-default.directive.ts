import { Directive, input } from '@angular/core';

/** Keeps a click on its host from what the browser would do, such as following a link. */
@Directive({ selector: '[clickPreventDefault]', host: { '(click)': 'onClick($event)' } })
export class ClickPreventDefaultDirective {
  readonly isOn = input(true, {
    alias: 'clickPreventDefault',
    transform: (value: boolean | string): boolean => value === '' || value === true || value === 'true',
  });

  /** Nothing is returned: Angular takes a false answer for a wish to prevent the default. */
  protected onClick(event: Event): void {
    if (this.isOn()) event.preventDefault();
  }
}

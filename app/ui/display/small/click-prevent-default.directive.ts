import { Directive, input } from '@angular/core';

/** Keeps a click on its host from what the browser would do, such as following a link. */
@Directive({ selector: '[clickPreventDefault]', host: { '(click)': 'isOn() && $event.preventDefault()' } })
export class ClickPreventDefaultDirective {
  readonly isOn = input(true, {
    alias: 'clickPreventDefault',
    transform: (value: boolean | string): boolean => value === '' || value === true || value === 'true',
  });
}

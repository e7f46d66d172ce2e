import { Directive } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';

/** Whatever else one may do on a sign-in screen, such as asking for a new code. */
@Directive({
  selector: '[authLink]',
  hostDirectives: [{ directive: LinkDirective, inputs: ['disabled'] }],
  host: { class: 'm-auth-link' },
})
export class AuthLinkDirective {}

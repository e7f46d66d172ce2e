import { ChangeDetectionStrategy, Component } from '@angular/core';

/** A town at night. Only to be looked at: nobody who signs in needs a word of it. */
@Component({
  selector: 'auth-bg',
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './auth-bg.component.html',
  host: { 'aria-hidden': 'true' },
})
export class AuthBgComponent {}

import { ChangeDetectionStrategy, Component } from '@angular/core';

/** What a sign-in screen is about: an `h1`, and a `p` that says more. */
@Component({
  selector: 'auth-title',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-content select="h1" /><ng-content select="p" />',
  host: { class: 'auth-title' },
})
export class AuthTitleComponent {}

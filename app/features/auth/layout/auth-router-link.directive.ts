import { Directive, inject } from '@angular/core';
import { UISref } from '@uirouter/angular';
import { AUTH_MODAL, AuthRouterService } from '../auth-router.service';

/** Beside `uiSref`, for links between sign-in screens: in a dialog, the page behind it stays where it is. */
@Directive({ selector: '[authRouterLink]' })
export class AuthRouterLinkDirective {
  constructor() {
    if (!inject(AUTH_MODAL)) return;
    const link = inject(UISref, { self: true });
    const authRouterService = inject(AuthRouterService);
    // The router's directive listens to the click already, and cancels the browser's own action when this answers false.
    link.go = () => {
      authRouterService.navigate(String(link.state), link.params);
      return false;
    };
  }
}

/*
 * Shows the notice for a suspended account and leaves for the home page when there is no
 * suspension, or no more. The constructor asks for the user anew, and `isKnown` holds the effect
 * back until that request has ended. From then on each change of `user` is checked again.
 */
import { ChangeDetectionStrategy, Component, effect, inject, signal } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UserStateService } from '@app/core/user/user-state.service';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import {
  PlaceholderPageBodyDirective,
  PlaceholderPageFooterDirective,
  PlaceholderPageTitleDirective,
} from '@app/ui/display/placeholders/placeholder-page-slots';
import { PlaceholderPageComponent } from '@app/ui/display/placeholders/placeholder-page.component';

/** Leads home whose account isn't suspended, or is so no longer. */
@Component({
  selector: 'suspended-account',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    PlaceholderPageBodyDirective,
    PlaceholderPageComponent,
    PlaceholderPageFooterDirective,
    PlaceholderPageTitleDirective,
    RouterLinkDirective,
  ],
  templateUrl: './suspended-account.component.html',
})
export class SuspendedAccountComponent {
  protected readonly company = window.company;
  protected readonly user = inject(UserService).user;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Suspended account`);
    const router = inject(HybridRouter);
    // Without this wait, a record that doesn't show the suspension yet would send the visitor home
    // at once.
    const isKnown = signal(false);
    // The answer that leads here says so of the account, though not of the record that the page has of it.
    const known = inject(UserStateService).refreshUserData();
    // A failed request sets the flag too, so the page then decides by the record it already has
    // instead of waiting for good.
    void known.catch(() => undefined).then(() => isKnown.set(true));
    effect(() => {
      // `replaceUrl` puts the home page in the place of this address in the history, so going back
      // doesn't return here.
      if (isKnown() && !this.user().is_suspended) void router.navigateByUrl(HomeRoute.Main, { replaceUrl: true });
    });
  }
}

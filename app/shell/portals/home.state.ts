import { PageLocationService } from '@app/core/http/page-location.service';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { RedirectToResult, Transition } from '@uirouter/core';
import { HomeRoute } from '../links/home-route';
import { HomeComponent } from './home.component';

/** Addresses without a state lead here as well. */
export const homeState: NgHybridStateDeclaration = {
  name: 'home.main',
  url: HomeRoute.Main,
  component: HomeComponent,
  redirectTo: toSignIn,
};

/** Signing in is a page of its own, so that each session starts with a fresh one. */
async function toSignIn(transition: Transition): Promise<RedirectToResult> {
  const injector = transition.injector();
  if (UserHelper.isSignedIn(injector.get<UserService>(UserService).user())) return undefined;
  injector.get<PageLocationService>(PageLocationService).assign('/login');
  return new Promise(() => undefined);
}

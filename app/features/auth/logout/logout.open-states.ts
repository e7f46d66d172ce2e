import { stateHook } from '@app/core/guards/guard-hook';
import type { Feature } from '@app/core/portals/feature';
import { LogoutRoute } from '../api/logout-route';
import { SignOutService } from '../api/sign-out.service';
import { LogoutState } from './logout-state';

const frame = {
  name: LogoutState.Main,
  abstract: true,
  template: `<div class="m-loading-bar" role="status"><div class="preloader"></div>${$localize`Signing out`}</div>`,
};

/** Nothing of it is loaded later: whoever is offline, or in a page older than the last release, must be able to leave as well. */
export const feature: Feature = {
  states: {
    open: [
      frame,
      {
        name: LogoutState.Logout,
        url: LogoutRoute.Logout,
        onEnter: stateHook((transition) => void transition.injector().get<SignOutService>(SignOutService).signOut()),
      },
    ],
  },
};

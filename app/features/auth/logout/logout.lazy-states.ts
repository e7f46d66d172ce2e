import type { PortalStates } from '@app/core/portals/portal-states';
import { LogoutRoute } from '../api/logout-route';
import { LogoutState } from './logout-state';

export const states: PortalStates = {
  everyone: [
    { name: LogoutState.Main, abstract: true },
    {
      name: `${LogoutState.Logout}.**`,
      url: LogoutRoute.Logout,
      loadChildren: () => import('./logout.module').then((file) => file.LogoutModule),
    },
  ],
};

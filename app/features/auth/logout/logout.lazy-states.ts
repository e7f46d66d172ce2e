import type { Feature } from '@app/core/portals/feature';
import { LogoutRoute } from '../api/logout-route';
import { LogoutState } from './logout-state';

export const feature: Feature = {
  states: {
    everyone: [
      { name: LogoutState.Main, abstract: true },
      {
        name: `${LogoutState.Logout}.**`,
        url: LogoutRoute.Logout,
        loadChildren: () => import('./logout.module').then((file) => file.LogoutModule),
      },
    ],
  },
};

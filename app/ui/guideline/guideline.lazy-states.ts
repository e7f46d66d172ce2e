import type { PortalStates } from '@app/core/portals/portal-states';

export const states: PortalStates = {
  everyone: [
    { name: 'guideline.**', url: '/guideline', loadChildren: () => import('./guideline.module').then((file) => file.GuidelineModule) },
  ],
};

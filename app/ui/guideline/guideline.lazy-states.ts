import type { PortalStates } from '@app/shell/portals/portal-states';

export const states: PortalStates = {
  everyone: [
    { name: 'guideline.**', url: '/guideline', loadChildren: () => import('./guideline.module').then((file) => file.GuidelineModule) },
  ],
};

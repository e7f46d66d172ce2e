import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  shellPieces: {
    home: { landlord: [() => import('./widget/on-boarding-widget.component').then((file) => file.OnBoardingWidgetComponent)] },
    'sidebar-foot': {
      landlord: [() => import('./on-boarding-statistic-butler.component').then((file) => file.OnBoardingStatisticButlerComponent)],
    },
  },
};

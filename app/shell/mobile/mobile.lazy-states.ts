import type { Feature } from '@app/core/portals/feature';

/** Nothing of it is there in a browser. */
export const feature: Feature = window.isApp
  ? {
      startSteps: { everyone: [() => import('./phone-start').then((file) => file.PhoneStart)] },
      listeners: { everyone: [() => import('./native-socket.service').then((file) => file.NativeSocketService)] },
    }
  : {};

/*
 * Adds the notification to the home pages of four roles, all sharing one loader that imports the
 * component only when called.
 */
import type { Feature } from '@app/core/portals/feature';

const notification = [() => import('./global-notification.component').then((file) => file.GlobalNotificationComponent)];

export const feature: Feature = {
  shellPieces: { home: { landlord: notification, tenant: notification, owner: notification, professional: notification } },
};

/*
 * Registers the socket listener for landlords and professionals, with its code imported when
 * listen is called.
 */
import type { Feature } from '@app/core/portals/feature';

const listen = () => import('./api/calendar-socket.service').then((file) => file.CalendarSocketService);

export const feature: Feature = { listeners: { landlord: [listen], professional: [listen] } };

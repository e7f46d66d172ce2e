/*
 * Gives each status its label; a status without one doesn't compile. The texts are translated
 * once, on loading.
 */
import { ConnectionStatus } from './connection-status';

export const connectionStatusI18n: Record<ConnectionStatus, string> = {
  [ConnectionStatus.Connected]: $localize`Connected`,
  [ConnectionStatus.NotConnected]: $localize`Not connected`,
};

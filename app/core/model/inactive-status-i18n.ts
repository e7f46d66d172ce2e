/*
 * Gives each inactive status its label; translated, it may differ from the value.
 */
import { InactiveStatus } from './inactive-status';

export const inactiveStatusI18n: Record<InactiveStatus, string> = {
  [InactiveStatus.Deactivated]: $localize`Deactivated`,
  [InactiveStatus.Disconnected]: $localize`Disconnected`,
};

/*
 * Gives each tenant type its translatable label; a type without one won't compile.
 */
import { TenantType } from './tenant-type';

export const tenantTypeI18n: Record<TenantType, string> = {
  [TenantType.MovedIn]: $localize`Moved in`,
  [TenantType.NoLease]: $localize`No lease`,
};

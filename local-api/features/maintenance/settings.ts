import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import type { MaintenanceSettings } from '@app/features/maintenance/settings/api/maintenance-settings';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';

/** What the landlord has decided, beside the days that stand in the settings of the account. */
export interface MaintenanceSettingsRow extends Row, Omit<Frozen<MaintenanceSettings>, 'days_before'> {
  readonly accountId: number;
}

export const maintenanceSettings = table<MaintenanceSettingsRow>('maintenance_settings');

type Settings = Omit<MaintenanceSettingsRow, 'id' | 'accountId'>;

export const usualSettings: Settings = {
  show_tenant: true,
  show_tenant_email: false,
  show_tenant_phone: false,
  show_professional: true,
  show_professional_email: false,
  show_professional_phone: false,
  create_threads_by_others: true,
  should_be_reviewed: false,
  auto_share_with_owners: false,
  assignee: null,
};

/** Nobody's for a service pro's own job. */
export const settingsOf = (store: Rows, landlordId: number | null): Settings => ({
  ...usualSettings,
  ...store.by(maintenanceSettings, 'accountId', landlordId)[0],
});

interface Reach {
  readonly email: string | null;
  readonly phone: string | null;
}

/** How the reader can reach somebody on a request of this landlord: nothing where the landlord hides them from each other. */
export function reachOf(
  { accountId, email, phone, role }: Reach & { readonly accountId: number; readonly role?: string },
  { me, store }: Call,
): Reach | undefined {
  const settings = settingsOf(store, accountId);
  if (role === UserClientRole.Tenant && UserRoleHelper.isProfessionalRole(me.role)) {
    if (!settings.show_tenant) return undefined;
    return { email: settings.show_tenant_email ? email : null, phone: settings.show_tenant_phone ? phone : null };
  }
  if (role === UserClientRole.Professional && UserRoleHelper.isTenantRole(me.role)) {
    if (!settings.show_professional) return undefined;
    return { email: settings.show_professional_email ? email : null, phone: settings.show_professional_phone ? phone : null };
  }
  return { email: null, phone: null };
}

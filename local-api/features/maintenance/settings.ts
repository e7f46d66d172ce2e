import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';

/** How a landlord wants requests to go. */
export interface MaintenanceSettingsRow extends Row {
  readonly accountId: number;
  /** Service pros learn whom they work for. */
  readonly show_tenant: boolean;
  readonly show_tenant_email: boolean;
  readonly show_tenant_phone: boolean;
  /** Tenants learn who comes. */
  readonly show_professional: boolean;
  readonly show_professional_email: boolean;
  readonly show_professional_phone: boolean;
  /** What service pros have done is not resolved before the landlord says so. */
  readonly should_be_reviewed: boolean;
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
  should_be_reviewed: false,
};

/** Nobody's for a service pro's own job. */
export const settingsOf = (store: Rows, landlordId: number | null): Settings =>
  store.by(maintenanceSettings, 'accountId', landlordId)[0] ?? usualSettings;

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

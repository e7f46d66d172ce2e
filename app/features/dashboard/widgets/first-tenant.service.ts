/*
 * Builds the content of an empty card that invites the first tenant, and starts creating that
 * tenant when its action is pressed. `invitation` reads the tenant counter, so a computed that
 * calls it follows the count.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { counterSignal } from '@app/core/counters/counter-signal';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { UserRole } from '@app/core/user/user-role';
import type { EmptyCard } from './home-card.component';

export const invoices = { section: PermissionSection.Accounting, action: PermissionAction.Create };

/** Without tenants there is neither rent nor a deposit: they come first. */
@Injectable({ providedIn: 'root' })
export class FirstTenantService {
  /**
   * Kept for later: `invite` runs on a click, when `inject()` no longer works.
   */
  private readonly injector = inject(Injector);
  private readonly role = inject(USER_ROLE_I18N)[UserRole.Tenant];
  private readonly tenants = counterSignal(CounterType.TenantContacts);

  /** Nothing once there is somebody. */
  invitation(title: string, text: string): EmptyCard | undefined {
    // With one tenant or more the caller gets `undefined` and supplies its own text, as with `??`.
    if (this.tenants()) return undefined;
    return {
      title,
      text,
      icon: 'ri-user-add-line',
      action: {
        label: $localize`Invite ${this.role.toLowerCase()}:tenant:`,
        right: { section: PermissionSection.Contacts, action: PermissionAction.Create },
        run: () => this.invite(),
        type: 'invite',
      },
    };
  }

  private async invite(): Promise<void> {
    // Imported on the click, so the tenant code isn't loaded with the dashboard.
    const { TenantActionService } = await import('@app/features/contacts/tenant/shared/tenant-action.service');
    await this.injector.get(TenantActionService).create();
  }
}

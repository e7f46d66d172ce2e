/*
 * Shows two tabs that lead between the lists of tenants with and without an account. It holds no
 * state: both addresses come from `UserProfileRoute`, and both lists place it in their `listPages`
 * slot.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { UserProfileRoute } from '../api/user-profile-route';

/** Tenants with an account, and those whom only their landlords know. */
@Component({
  selector: 'tenant-display',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabLinkDirective, TabsComponent],
  template: `
    <tabs>
      <a i18n [tabLink]="registered">Registered</a>
      <a i18n [tabLink]="others">No account</a>
    </tabs>
  `,
  styles: `
    :host {
      --tabs-inset: 0;

      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class TenantDisplayComponent {
  protected readonly registered = UserProfileRoute.List(UserRole.Tenant);
  /**
   * This address has its own path below the tenants, so it isn't a filter of the registered list.
   */
  protected readonly others = UserProfileRoute.NotRegistered(UserRole.Tenant);
}

/*
 * Keeps the cards of all steps as one signal, which the sidebar and the widget share. The texts
 * depend on the role labels, the brand and the kind of user; the link of the lease step also
 * depends on whether there is exactly one tenant, who is then looked up.
 */
import { Injectable, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { counterSignal } from '@app/core/counters/counter-signal';
import { CounterType } from '@app/core/counters/counter-type';
import { inBackground } from '@app/core/http/request-context';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import { TenantApi } from '@app/features/contacts/tenant/api/tenant.api';
import { map } from 'rxjs';
import { OnBoardingStatisticEntryName } from '../api/on-boarding-statistic';
import { OnBoardingStatisticStoreService } from './on-boarding-statistic-store.service';
import { widgetSteps } from './widget-steps';

/** What the steps say to this landlord, and where they lead. */
@Injectable({ providedIn: 'root' })
export class WidgetStepsService {
  private readonly roles = inject(USER_ROLE_I18N);
  private readonly store = inject(OnBoardingStatisticStoreService);
  private readonly tenantApi = inject(TenantApi);
  private readonly tenants = counterSignal(CounterType.TenantContacts);
  private readonly userService = inject(UserService);

  /**
   * False while no steps are loaded, so nobody is looked up for a checklist that isn't there.
   */
  private readonly isLeaseOpen = computed(() =>
    this.store.steps().some(({ is_passed, type }) => type === OnBoardingStatisticEntryName.Leases && !is_passed),
  );
  /** A lease is made with them, as long as there is nobody else. */
  private readonly onlyTenant = rxResource({
    // Undefined keeps the resource idle: with 0 or 2 tenants, or with the lease step passed, no
    // request goes out.
    params: () => (this.isLeaseOpen() && this.tenants() === 1) || undefined,
    stream: () => this.tenantApi.getList({ take: 1 }, inBackground()).pipe(map(({ list }) => list[0]?.id)),
  });

  /**
   * While the tenant is loading, or if the request fails, hasValue() is false and the lease step
   * leads to the list of tenants. The link changes once the id is there.
   */
  readonly steps = computed(() =>
    widgetSteps(
      this.roles,
      window.company.title,
      this.userService.isPM(),
      this.onlyTenant.hasValue() ? this.onlyTenant.value() : undefined,
    ),
  );
}

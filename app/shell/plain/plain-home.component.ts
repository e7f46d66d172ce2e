import { ChangeDetectionStrategy, Component, afterNextRender, computed, inject, signal } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { countersOf } from '@app/core/counters/role-counters';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { whenDrawn } from '@app/core/router/drawn-page';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { UserService } from '@app/core/user/user.service';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import type { MaintenanceApprovalStatus } from '@app/features/maintenance/api/maintenance-terms';
import { ShellPiecesComponent } from '../frame/shell-pieces.component';
import { landlordGroups } from '../landlord/landlord-groups';
import { NavigationService } from '../sidebar/navigation.service';

const figures: Partial<Record<CounterType, string>> = {
  [CounterType.Feeds]: $localize`New notifications`,
  [CounterType.Messages]: $localize`Unread messages`,
  [CounterType.MaintenanceRequestsMessages]: $localize`Messages about repairs`,
  [CounterType.LeadsUnread]: $localize`Unread leads`,
  [CounterType.Applications]: $localize`Applications`,
  [CounterType.MaintenancePendingOwnerApproval]: $localize`Repairs to approve`,
  [CounterType.NewReviews]: $localize`New reviews`,
  [CounterType.NewVerification]: $localize`New verifications`,
  [CounterType.ReportedListing]: $localize`Reported listings`,
};

/** Where the user deals with them. */
const links: Partial<Record<CounterType, { route: string; queryParams: object }>> = {
  [CounterType.MaintenancePendingOwnerApproval]: {
    route: MaintenanceRoute.List,
    queryParams: { approval_status: 'pending' satisfies `${MaintenanceApprovalStatus}` },
  },
};

/** Milliseconds for which nobody minds that a page has no more than its title. */
const PATIENCE = 3000;

/** Greets the roles whose portal has no home page of its own: with what waits for them, and with where they can go. */
@Component({
  selector: 'plain-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective, ShellPiecesComponent, UserRoleI18nPipe],
  templateUrl: './plain-home.component.html',
  styleUrl: './plain-home.component.css',
})
export class PlainHomeComponent {
  /** The tiles wait for what features bring, but not for long: what hasn't come by then comes below them. */
  protected readonly arrival = signal<'is-waiting' | 'is-complete' | 'is-late'>('is-waiting');
  protected readonly user = inject(UserService).user;
  private readonly counters = inject(CounterService).counterStore;
  private readonly navigation = inject(NavigationService);

  protected readonly figures = computed(() => {
    const counters = this.counters();
    // Until the host has told any, nobody knows that there is nothing new.
    const none = Object.keys(counters).length ? 0 : undefined;
    return countersOf(this.user().role).flatMap((key) =>
      figures[key] ? { key, label: figures[key], link: links[key], count: counters[key] ?? none } : [],
    );
  });
  protected readonly pages = computed(() =>
    this.navigation
      .entries()
      .filter(({ group, route }) => group !== 'phone' && group !== 'create-new' && route !== HomeRoute.Main)
      .map((entry) => {
        const group = landlordGroups.find(({ key }) => key === entry.group);
        // The menu's own come first, in its order.
        const order = entry.group === 'home' ? landlordGroups.length + 1 : (group ?? entry).place;
        return { ...entry, icon: 'icon' in entry ? entry.icon : group!.icon, order };
      })
      .sort((one, other) => one.order - other.order),
  );

  constructor() {
    const arrive = (how: 'is-complete' | 'is-late') => this.arrival.update((known) => (known === 'is-waiting' ? how : known));
    afterNextRender(() => {
      void whenDrawn().then(() => arrive('is-complete'));
      setTimeout(arrive, PATIENCE, 'is-late');
    });
  }
}

/*
 * Describes each list card of the dashboard as a `HomeList`: how to load it, what to explain,
 * where all of it is and what to say without rows. A widget gets the description from `find` and
 * calls its `load`, which maps the answer of an API to the common `HomeRow`. Nothing is requested
 * until then. As widgets call `load` and `empty` reactively, signals read in them keep rows and
 * texts up to date. Applications get their rows from `HomeApplications`, and their notice about
 * leads from here.
 */
import { Injectable, type Signal, computed, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { counterSignal } from '@app/core/counters/counter-signal';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { LeaseExpiresIn } from '@app/features/leases/api/lease';
import { ListingMatchRoute } from '@app/features/listing-matches/api/listing-match-route';
import { ListingLinkService } from '@app/features/listings/api/listing-link.service';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceApi } from '@app/features/maintenance/api/maintenance.api';
import { assignedTo } from '@app/features/maintenance/shared/assigned-to';
import { PropertyUnitRoute } from '@app/features/properties/api/property-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import type { AvatarItem } from '@app/ui/display/avatar/avatar.component';
import type { BadgeColor } from '@app/ui/display/status/badge.component';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { RawParams } from '@uirouter/core';
import { type Observable, map } from 'rxjs';
import { HomeStatisticWidgetType as Type } from '../api/home-statistic-widget';
import { type ExpiringLease, HomeStatisticApi } from '../api/home-statistic.api';
import type { EmptyCard } from './home-card.component';
import { HomeApplications, applicationStatuses } from './home-applications';

/** A line of a list: what leads there, and what stands at its end. */
export interface HomeRow {
  /**
   * The template tracks rows by it, so it must be unique within a list.
   */
  id: number | string;
  /** Nothing where the page isn't for this user. */
  link: string | null;
  title: string;
  text?: string;
  /** Nothing for a house without one. */
  picture?: AvatarItem | null;
  /**
   * The color is given apart from the text, so each list sets its own limits for what is urgent.
   */
  badge?: readonly [text: string, color: BadgeColor];
  end?: string;
  /**
   * Stands inside the element of `end` and doesn't show without it.
   */
  endNote?: string;
  /** The end is an amount. */
  isReceived?: boolean;
  /**
   * Drawn in this order, with `name` as the tooltip of the avatar. Tracked by position, so no
   * unique key is needed.
   */
  people?: readonly { item?: AvatarItem | null; name: string }[];
  screening?: ScreeningStatus;
  /** Let or free. */
  mark?: readonly [label: string, isGood: boolean];
  /**
   * Gets the row's title as its subject, which tells links with the same label apart for screen
   * readers.
   */
  action?: Action;
}

export interface HomeList {
  /**
   * A function, not a ready observable, so that each call reads the signals as they are now and
   * builds its request from them.
   */
  load: () => Observable<HomeRow[]>;
  info: string;
  link?: string;
  /**
   * Narrows the page behind `link` to what the card shows; without `link` it has no effect.
   */
  linkParams?: RawParams;
  /** Where that is another one than the card's own. */
  linkSection?: PermissionSection;
  /**
   * Called from the template, so a text that depends on a signal, as with applications, changes
   * along with it.
   */
  empty: () => EmptyCard;
  /** Above the rows, whether there are any or not. */
  notice?: Signal<{ title: string; text: string; action: Action } | undefined>;
}

/**
 * 1 gives "1 day"; 0 and 12 give "0 days" and "12 days".
 */
const days = (count: number): string => (count === 1 ? $localize`1 day` : $localize`${count}:count: days`);

/** The landlord's most pressing rows, by card. */
@Injectable({ providedIn: 'root' })
export class HomeLists {
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly homeApplications = inject(HomeApplications);
  private readonly homeStatisticApi = inject(HomeStatisticApi);
  private readonly listingLinkService = inject(ListingLinkService);
  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly navigationService = inject(NavigationService);
  private readonly permissionService = inject(PermissionService);
  private readonly leads = counterSignal(CounterType.ListingMatches);
  /**
   * Tells an empty applications card whether there is a listing to apply for.
   */
  private readonly listed = counterSignal(CounterType.ListingsListed);

  /** Those who may see leads learn of new ones here. */
  private readonly hasLeads = computed(
    () =>
      this.permissionService.hasPermission(PermissionSection.Leads, PermissionAction.View) &&
      this.navigationService.isOpen({ route: ListingMatchRoute.List }),
  );

  /**
   * Must stay below the fields it uses: initializers run from top to bottom, and
   * `homeApplications.link` is read right here, while the object is built. What sits inside the
   * functions is read later.
   */
  private readonly lists: Partial<Record<Type, HomeList>> = {
    [Type.WidgetExpiringLeases]: {
      // Fewer days are worse here: 15 or more left is a warning, 14 is already danger. A lease
      // without a tenant has no page to open, so its link is `null` and the title shows as plain
      // text.
      load: () =>
        this.homeStatisticApi.getExpiringLeases().pipe(
          map((leases) =>
            leases.map((lease) => ({
              id: lease.id,
              link: lease.tenant_id ? TenantRoute.LeaseView(lease.tenant_id, lease.id) : null,
              title: lease.name,
              text: lease.address,
              badge: [days(lease.days), lease.days >= 15 ? 'warning' : 'danger'] as const,
              action: this.listAction(lease),
            })),
          ),
        ),
      info: $localize`Leases that end within 60 days, and that no other one follows.`,
      link: TenantRoute.List,
      linkParams: { expires_in: LeaseExpiresIn.Expires60Days },
      linkSection: PermissionSection.Contacts,
      // The 60 days also stand in `info` and in `linkParams`, while the request itself takes no
      // number. A change has to reach all of them.
      empty: () => ({ title: $localize`No expiring leases`, text: $localize`None of your leases ends within 60 days.` }),
    },
    [Type.WidgetTopOverdue]: {
      // The badge runs the other way round than for leases: up to 15 days overdue is a warning,
      // from 16 on it is danger. Both amounts are formatted in the invoice's own currency, which
      // can differ from row to row.
      load: () =>
        this.homeStatisticApi.getTopOverdue().pipe(
          map((invoices) =>
            invoices.map((invoice) => ({
              id: invoice.id,
              link: TransactionRoute.Details(invoice.id),
              title: invoice.account,
              text: invoice.place,
              badge: [days(invoice.days), invoice.days <= 15 ? 'warning' : 'danger'] as const,
              end: this.currencyService.getAmount(invoice.amount, invoice.currency),
              endNote: $localize`Paid ${this.currencyService.getAmount(invoice.paid, invoice.currency)}:amount:`,
              isReceived: true,
            })),
          ),
        ),
      info: $localize`The largest amounts that others owe you, and that were due before today.`,
      link: TransactionRoute.List,
      linkParams: { status: TransactionFilterStatus.Overdue },
      empty: () => ({ title: $localize`Nothing overdue`, text: $localize`Everybody has paid in time.` }),
    },
    [Type.WidgetRecentlyViewedUnits]: {
      // `picture` is `null` for a property without an avatar, not `undefined`: the template leaves
      // out the avatar only for `undefined`, so here each row keeps one, with the building icon at
      // hand.
      load: () =>
        this.homeStatisticApi.getViewedUnits().pipe(
          map((units) =>
            units.map(({ id, name, is_rented, property }) => ({
              id,
              link: PropertyUnitRoute.View(property.id, id),
              title: PropertyHelper.getName(property as never, name),
              text: property.fullAddress,
              picture: property.avatar ? property : null,
              mark: [is_rented ? $localize`Occupied` : $localize`Vacant`, is_rented] as const,
            })),
          ),
        ),
      info: $localize`The units whose pages you have opened last.`,
      // This list has no `link` and so never a "View all"; the way to all units is offered only
      // here, while there are no rows.
      empty: () => ({
        title: $localize`No units yet`,
        text: $localize`Units that you have looked at will stand here.`,
        action: { label: $localize`All units`, link: PropertyUnitRoute.List },
      }),
    },
    [Type.WidgetMaintenanceRequests]: {
      // Rows come in the order of `created_at`, while the date at their end is `initiated_at`, so
      // the dates needn't fall from row to row. The property, unit and assignee that a row reads
      // must be named in `include`.
      load: () =>
        this.maintenanceApi
          .getList({
            filter: { statuses: [MaintenanceStatus.New, MaintenanceStatus.InProgress] },
            include: ['property', 'unit', 'assignee', 'assignee.item', 'assignee.item.avatar'],
            sort: '-created_at',
            custom: { take: 5 },
          })
          .pipe(
            map(({ list }) =>
              list.map((request) => {
                // A request without an assignee still gets an avatar: `person` is missing then,
                // and `nobody` supplies the tooltip.
                const { person, nobody } = assignedTo(request);
                return {
                  id: request.id,
                  link: MaintenanceRoute.View(request.id),
                  title: request.title,
                  text: request.property ? PropertyHelper.getName(request.property, request.unit?.name) : '',
                  end: this.dateFormatService.format(request.initiated_at, 'date'),
                  people: [{ item: person, name: person?.name ?? nobody }],
                };
              }),
            ),
          ),
      info: $localize`New requests and those in progress, the newest first.`,
      link: MaintenanceRoute.List,
      // The action needs the right to create work orders, which is more than seeing the list
      // takes.
      empty: () => ({
        title: $localize`No open requests`,
        text: $localize`What your tenants report will stand here.`,
        action: {
          label: $localize`Add request`,
          link: MaintenanceRoute.Wizard,
          right: { section: PermissionSection.Workorders, action: PermissionAction.Create },
        },
      }),
    },
    [Type.WidgetApplications]: {
      // One row fewer while the notice about leads stands above: 4 with it, 5 without. Because
      // `hasLeads` is read during the call, a change in it makes the card load again with the
      // other number.
      load: () => this.homeApplications.load(this.hasLeads() ? 4 : 5),
      info: $localize`Keep track of potential tenants and their screening status. The widget shows the applications in ${applicationStatuses}:statuses: statuses.`,
      link: this.homeApplications.link,
      // With at least one property listed the text offers to add an application, with none it
      // leads to the listings.
      empty: () => this.homeApplications.empty(this.listed() > 0),
      notice: computed(() => {
        // Depends on the same signal as the number of rows in `load`, so the notice and the
        // shorter list come and go together.
        if (!this.hasLeads()) return undefined;
        // Picks only the wording, not whether the notice shows: 1 has its own sentence, and 0
        // reads "0 new premium leads."
        const count = this.leads();
        const text = count === 1 ? $localize`1 new premium lead.` : $localize`${count}:count: new premium leads.`;
        return { title: $localize`Premium leads`, text, action: { label: $localize`View leads`, link: ListingMatchRoute.List } };
      }),
    },
  };

  /**
   * The `!` is a promise by the caller: the map is partial, and a type without an entry comes back
   * as `undefined` despite the return type.
   */
  find(type: Type): HomeList {
    return this.lists[type]!;
  }

  /** Before a home is empty, somebody else should know of it. */
  private listAction({ listing, unit_id }: ExpiringLease): Action {
    // Both outcomes ask for the right to view listings, also the one labelled "List".
    const right = { section: PermissionSection.Listings, action: PermissionAction.View };
    // Only a listing with the status Listed is opened directly. One in another status, or none at
    // all, falls through to the offer to list the unit.
    if (listing?.status === ListingStatus.Listed) return { label: $localize`View listing`, link: ListingRoute.View(listing.id), right };
    // `listing` may be `undefined` here, so `unit_id` travels in the query and names the unit in
    // either case.
    return { label: $localize`List`, link: this.listingLinkService.linkFor(listing), queryParams: { unit_id }, right };
  }
}

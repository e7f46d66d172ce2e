import { Injectable, inject } from '@angular/core';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ApplicationJsonApi } from '@app/features/applications/api/application-json.api';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import type { ProfileName } from '@app/features/applications/api/renter-profile';
import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceApi } from '@app/features/maintenance/api/maintenance.api';
import { PropertyUnitRoute } from '@app/features/properties/api/property-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { BadgeColor } from '@app/ui/display/status/badge.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { type Observable, map } from 'rxjs';
import { HomeStatisticWidgetType as Type } from '../api/home-statistic-widget';
import { HomeStatisticApi } from '../api/home-statistic.api';
import type { EmptyCard } from './home-card.component';

/** A line of a list: what leads there, and what stands at its end. */
export interface HomeRow {
  id: number | string;
  link: string;
  title: string;
  text?: string;
  badge?: readonly [text: string, color: BadgeColor];
  end?: string;
  endNote?: string;
  person?: { name: string } | null;
  /** Let or free. */
  mark?: readonly [label: string, isGood: boolean];
}

export interface HomeList {
  load: () => Observable<HomeRow[]>;
  info: string;
  link?: string;
  empty: EmptyCard;
}

const { Submitted, FeeRequested, InfoRequested, Updated, Accepted } = ApplicationStatus;
const nameOf = ({ first, last, company }: ProfileName): string => [first, last].filter(Boolean).join(' ') || (company ?? '');
const days = (count: number): string => (count === 1 ? $localize`1 day` : $localize`${count}:count: days`);

/** The landlord's most pressing rows, by card. */
@Injectable({ providedIn: 'root' })
export class HomeLists {
  private readonly applicationApi = inject(ApplicationJsonApi);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly homeStatisticApi = inject(HomeStatisticApi);
  private readonly maintenanceApi = inject(MaintenanceApi);

  private readonly lists: Partial<Record<Type, HomeList>> = {
    [Type.WidgetExpiringLeases]: {
      load: () =>
        this.homeStatisticApi.getExpiringLeases().pipe(
          map((leases) =>
            leases.map((lease) => ({
              id: lease.id,
              link: TenantRoute.LeaseView(lease.tenant_id!, lease.id),
              title: lease.name,
              text: lease.address,
              badge: [days(lease.days), lease.days >= 15 ? 'warning' : 'danger'] as const,
              end: this.dateFormatService.format(lease.rent_to, 'date'),
            })),
          ),
        ),
      info: $localize`Leases that end within 60 days, and that no other one follows.`,
      empty: [$localize`No expiring leases`, $localize`None of your leases ends within 60 days.`],
    },
    [Type.WidgetTopOverdue]: {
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
              endNote: $localize`${this.currencyService.getAmount(invoice.paid, invoice.currency)}:amount: paid`,
            })),
          ),
        ),
      info: $localize`The largest amounts that others owe you, and that were due before today.`,
      link: TransactionRoute.List,
      empty: [$localize`Nothing overdue`, $localize`Everybody has paid in time.`],
    },
    [Type.WidgetRecentlyViewedUnits]: {
      load: () =>
        this.homeStatisticApi.getViewedUnits().pipe(
          map((units) =>
            units.map(({ id, name, is_rented, property }) => ({
              id,
              link: PropertyUnitRoute.View(property.id, id),
              title: PropertyHelper.getName(property as never, name),
              text: property.fullAddress,
              mark: [is_rented ? $localize`Occupied` : $localize`Vacant`, is_rented] as const,
            })),
          ),
        ),
      info: $localize`The units whose pages you have opened last.`,
      empty: [
        $localize`No units yet`,
        $localize`Units that you have looked at will stand here.`,
        [$localize`All units`, PropertyUnitRoute.List],
      ],
    },
    [Type.WidgetMaintenanceRequests]: {
      load: () =>
        this.maintenanceApi
          .getList({
            filter: { statuses: [MaintenanceStatus.New, MaintenanceStatus.InProgress] },
            include: ['property', 'unit', 'assignee', 'assignee.item'],
            sort: '-created_at',
            custom: { take: 5 },
          })
          .pipe(
            map(({ list }) =>
              list.map((request) => ({
                id: request.id,
                link: MaintenanceRoute.View(request.id),
                title: request.title,
                text: request.property ? PropertyHelper.getName(request.property, request.unit?.name) : '',
                end: this.dateFormatService.format(request.initiated_at, 'date'),
                person: request.assignee?.item ?? null,
              })),
            ),
          ),
      info: $localize`New requests and those in progress, the newest first.`,
      link: MaintenanceRoute.List,
      empty: [
        $localize`No open requests`,
        $localize`What your tenants report will stand here.`,
        [$localize`Add request`, MaintenanceRoute.Wizard],
      ],
    },
    [Type.WidgetApplications]: {
      load: () =>
        this.applicationApi
          .getList({
            filter: { statuses: [Submitted, FeeRequested, InfoRequested, Updated, Accepted] },
            include: ['profile', 'property', 'unit'],
            custom: { take: 5 },
          })
          .pipe(
            map(({ list }) =>
              list.map((application) => {
                const name = nameOf(application.profile.name);
                return {
                  id: application.id,
                  link: ApplicationRoute.View(application.id),
                  title: application.property ? PropertyHelper.getName(application.property, application.unit?.name) : name,
                  text: application.property?.fullAddress,
                  person: { name },
                  end: name,
                };
              }),
            ),
          ),
      info: $localize`Keep track of potential tenants and their screening status. The widget shows the applications in 'New', 'Fee requested', 'Info requested', 'Updated' and 'Accepted' statuses.`,
      link: ApplicationRoute.List,
      empty: [
        $localize`No applications`,
        $localize`Whoever applies for one of your homes will stand here.`,
        [$localize`List property`, '/listings'],
      ],
    },
  };

  find(type: Type): HomeList {
    return this.lists[type]!;
  }
}

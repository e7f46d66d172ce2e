/*
 * Lists links to the running and future leases of one unit. The unit's number and the right to
 * view leases make one stream of ids; a new id loads the leases anew, and shown turns them into
 * rows with a name, the people and a link. Rows whose page isn't open to the user are dropped at
 * the end, so the list may be empty though leases were loaded.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { withoutNotice } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { catchError, map, of, switchMap } from 'rxjs';
import { type Lease, LeaseStatus, LeaseStatusHelper } from '../api/lease';
import { LeaseApi } from '../api/lease.api';

/** Leads from a home to the leases of those who live there, or soon will. */
@Component({
  selector: 'unit-leases',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkTextDirective, RouterLinkDirective],
  template: `
    @for (lease of shown(); track lease.id) {
      <p>
        <a data-test="unit-lease" i18n link-text [routerLink]="lease.link">Lease #{{ lease.name }}</a>
        <span>{{ lease.tenants }}</span>
      </p>
    }
  `,
  styles: `
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--space-2);
      margin: var(--space-2) 0 0;
    }

    span {
      color: var(--muted);
    }
  `,
})
export class UnitLeasesComponent {
  readonly unitId = input.required<number | string>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly leaseApi = inject(LeaseApi);
  private readonly navigationService = inject(NavigationService);
  private readonly maySee = permissionSignal({ section: PermissionSection.Leases, action: PermissionAction.View });

  /**
   * A missing right gives null, and a unitId that isn't a number gives NaN; both are falsy and end
   * in an empty list without a call of load(). switchMap drops the answer for an earlier unit, so
   * it can't overwrite that of the present one.
   */
  private readonly leases = toSignal(
    toObservable(computed(() => (this.maySee() ? Number(this.unitId()) : null))).pipe(switchMap((id) => (id ? this.load(id) : of([])))),
    { initialValue: [] },
  );
  /**
   * A future lease of roommates A and B reads “A, B from” and its first day, a running one just
   * “A, B”. A lease without roommates gets an empty link, which the last filter takes as false, so
   * it isn't listed.
   */
  protected readonly shown = computed(() =>
    this.leases()
      .filter(({ lease_status: status }) => LeaseStatusHelper.isRunning(status) || status === LeaseStatus.Future)
      .map(({ id, lease_status: status, name, rent_from, roommates }) => ({
        id,
        name,
        tenants: this.tell(roommates.map(({ contact }) => contact.name).join(', '), status === LeaseStatus.Future && rent_from),
        link: roommates[0] ? TenantRoute.LeaseView(roommates[0].contact.id, id) : '',
      }))
      .filter(({ link }) => link && this.navigationService.isOpen({ route: link })),
  );

  /** Whoever is about to come has a day for it. */
  private tell(people: string, from: string | false): string {
    return from ? $localize`${people} from ${this.dateFormatService.format(from, 'date')}` : people;
  }

  /** Without them the home's page is whole too. */
  private load(unit_id: number) {
    const fields = { leases: ['name' as const, 'lease_status' as const, 'rent_from' as const], userClient: ['name' as const] };
    // The error is caught within the stream of one unit. Caught further out it would end the outer
    // stream, and a later unitId would load nothing.
    return this.leaseApi
      .getList({ fields, include: ['roommates.contact'], filter: { unit_id }, custom: { take: 100 } }, withoutNotice())
      .pipe(
        map(({ list }): Lease[] => list),
        catchError(() => of([])),
      );
  }
}

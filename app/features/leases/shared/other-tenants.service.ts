/*
 * Finds out which leases of a home overlap the terms of a new or renewed one and puts them into
 * sentences. `getLeases` fetches them, `isBeside` picks those in the way and `tell` words each. A
 * form can call `getLeases` and `describe` itself to show the result, while `confirm` runs both
 * and asks the user.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { type Observable, firstValueFrom, map } from 'rxjs';
import { type Lease, LeaseStatus, LeaseStatusHelper, LeaseType } from '../api/lease';
import { LeaseApi } from '../api/lease.api';

/** Of a lease, as far as a form knows them by now. */
export interface LeaseTerms {
  /**
   * Set where the terms belong to a lease that exists already, so that it is not found to be in
   * its own way.
   */
  id?: number | null;
  lease_type?: LeaseType;
  rent_from?: string | null;
  rent_to?: string | null;
  convert_type_after_end?: number | null;
}

/**
 * Brings dates into one format, 06/01/2027 into 2027-06-01, in which comparing strings is the same
 * as comparing days.
 */
const toDay = (date: string): string => toDateTime(date).format(NamedFormats.DBDateString);

/** Nothing where it goes on from month to month. */
const endOf = ({ lease_type, rent_to, convert_type_after_end }: Omit<LeaseTerms, 'id'>): string | null =>
  lease_type === LeaseType.MonthToMonth || convert_type_after_end || !rent_to ? null : toDay(rent_to);

/** Whether both have the home at the same time. One may move out on the day on which the other moves in. */
export function isBeside(other: Lease, terms: LeaseTerms): boolean {
  // Null stands for an open end, which overlaps whatever comes later.
  const [end, otherEnd] = [endOf(terms), endOf(other)];
  const isLet = LeaseStatusHelper.isRunning(other.lease_status) || other.lease_status === LeaseStatus.Future;
  // Both comparisons are strict: if the other lease ends on 2027-06-01 and this one starts that
  // day, neither is in the way. A start that is not known yet counts as an overlap.
  // `other.rent_from` is compared as it is, so it has to come in the database format.
  return (
    isLet &&
    Number(other.id) !== terms.id &&
    (!end || other.rent_from < end) &&
    (!otherEnd || !terms.rent_from || otherEnd > toDay(terms.rent_from))
  );
}

/** Who has a home that is about to be let: two households would be invoiced. */
@Injectable({ providedIn: 'root' })
export class OtherTenantsService {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly leaseApi = inject(LeaseApi);
  private readonly modalService = inject(ModalService);

  getLeases(unit_id: number, context?: HttpContext): Observable<Lease[]> {
    // What `isBeside`, `endOf` and `tell` read of a lease has to be requested here.
    const leases = ['lease_status', 'lease_type', 'rent_from', 'rent_to', 'convert_type_after_end'] as const;
    const fields = { leases: [...leases], userClient: ['name' as const] };
    // The roommates' contacts are included for their names. At most 100 leases are asked for.
    return this.leaseApi
      .getList({ fields, include: ['roommates.contact'], filter: { unit_id }, custom: { take: 100 } }, context)
      .pipe(map(({ list }) => list));
  }

  /** A sentence for each lease that is in the way. */
  describe(leases: readonly Lease[], terms: LeaseTerms): string[] {
    return leases.filter((lease) => isBeside(lease, terms)).map((lease) => this.tell(lease));
  }

  /** Whether somebody shall move in, or stay, all the same. */
  async confirm(unitId: number, terms: LeaseTerms, isRenewal = false): Promise<boolean> {
    // A failed request rejects the promise, so the caller never takes it for a yes.
    const others = this.describe(await firstValueFrom(this.getLeases(unitId)), terms);
    // Without an overlap the answer is true and no dialog opens. `isRenewal` changes the wording
    // only.
    return (
      !others.length ||
      this.modalService.confirm({
        title: $localize`This home is let already`,
        description: isRenewal
          ? $localize`${others.join(' ')}:tenants: If you renew this lease, both households are invoiced for the same time.`
          : $localize`${others.join(' ')}:tenants: If somebody else moves in, both households are invoiced for the same time.`,
        btnConfirmTitle: isRenewal ? $localize`Renew all the same` : $localize`Move in all the same`,
      })
    );
  }

  private tell(lease: Lease): string {
    const people = lease.roommates?.map(({ contact }) => contact.name) ?? [];
    // Two names become "Ann and Bob", three "Ann, Bob, and Cy".
    const names = people.length ? new Intl.ListFormat('en-US').format(people) : $localize`Somebody`;
    const day = (date: string) => this.dateFormatService.format(date, 'date');
    const end = endOf(lease);
    // "Somebody" takes the singular, so no names count as one.
    const count = people.length || 1;
    // A future lease is told by its start, a running one by its end if it has any.
    if (lease.lease_status === LeaseStatus.Future) {
      const move = pluralForm(count, { single: $localize`moves in`, plural: $localize`move in` });
      return $localize`${names}:names: ${move}:move: on ${day(lease.rent_from)}:date:.`;
    }
    const live = pluralForm(count, { single: $localize`lives here`, plural: $localize`live here` });
    return end ? $localize`${names}:names: ${live}:live: until ${day(end)}:date:.` : $localize`${names}:names: ${live}:live:.`;
  }
}

/*
 * Turns an application into the opening values of a new lease. The query names what has to be
 * fetched; the mapper then splits the applicants into tenants and occupants and proposes a term of
 * one year.
 */
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import type { Applicant, Application, ApplicationRecord } from '@app/features/applications/api/application';
import { ApplicationActionType } from '@app/features/applications/api/information-request';
import { getDecidedWith } from '@app/features/applications/api/co-applicant';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { LeaseDependent } from '../api/lease';

/** What a new lease takes over from an application. */
export const leaseApplicationQuery: Partial<JsonApiQuery<ApplicationRecord>> = {
  fields: { application: ['preferred_move_in_date'], userClient: ['name'] },
  include: ['applicants', 'landlordTenant'],
};

export class LeaseApplicationMapper {
  /** Whoever applies alone, or with others who are invited, becomes a tenant; all others only live there. */
  static getDataFromApplication(application: Application, actionType: ApplicationActionType) {
    const { applicants = [], landlordTenant, preferred_move_in_date } = application;
    // Compared by identity below: an applicant returned here must be the same object as in
    // `applicants`, or it would be listed as an occupant too.
    const tenants = actionType === ApplicationActionType.WithApplicants ? getDecidedWith(application, 'move_in') : [];
    // A move-in day of 2026-03-01 gives an end of 2027-03-01. Without a day, both keys are left
    // out instead of being null.
    const from = preferred_move_in_date ? DateTime.from(preferred_move_in_date) : null;
    // Missing tenant ids drop out through `filter(Boolean)` before `Number` could turn them into
    // NaN or 0.
    return {
      resident_ids: [landlordTenant?.id, ...tenants.map((tenant) => tenant.landlordTenant)].filter(Boolean).map(Number),
      additional_occupants: applicants
        .filter((applicant) => !tenants.includes(applicant))
        .map((applicant) => LeaseApplicationMapper.getDependentFromApplicant(applicant)),
      ...(from && { rent_from: from.format(), rent_to: from.addYears(1).format() }),
    };
  }

  static getDependentFromApplicant({ profile, relation }: Applicant): LeaseDependent {
    const { birthday, email, name, phone } = profile;
    return { firstName: name.first ?? '', lastName: name.last ?? '', relation, birthday, email, phone };
  }
}

/*
 * Loads the latest state of rental applications and turns each into a `HomeRow` for the dashboard
 * list. `load` asks for the applications with the relations that `toRow` reads, and `toRow` picks
 * title, people and screening from them. `empty` supplies the text for a list without rows, which
 * depends on whether something is listed. The status names are joined once, when the module loads,
 * and serve both the empty text here and the card's explanation.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Application } from '@app/features/applications/api/application';
import { ApplicationJsonApi } from '@app/features/applications/api/application-json.api';
import { applicationStatusClientI18n } from '@app/features/applications/api/application-labels';
import { ApplicationRoute, LandlordApplicationRoute } from '@app/features/applications/api/application-route';
import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { ApplicationStatusClient as Shown } from '@app/features/applications/api/application-status-client';
import { isCoApplicant } from '@app/features/applications/api/co-applicant';
import type { ProfileName } from '@app/features/applications/api/renter-profile';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { ApplicationScreeningHelper } from '@app/features/screening/api/application-screening.helper';
import { ScreeningScoreHelper } from '@app/features/screening/api/screening-score.helper';
import { LandlordScreeningRoute } from '@app/features/screening/api/screening-route';
import { type Observable, map } from 'rxjs';
import type { EmptyCard } from './home-card.component';
import type { HomeRow } from './home-lists';

const { Submitted, FeeRequested, InfoRequested, Updated, Accepted } = ApplicationStatus;
const right = { section: PermissionSection.Applications, action: PermissionAction.Create };

/**
 * The names for the text only; `load` filters by its own list of five statuses, so a status added
 * to one must be added to the other. The last name is split off for the "and": five names read as
 * 'A', 'B', 'C', 'D' and 'E'.
 */
const named = [Shown.New, Shown.FeeRequested, Shown.InfoRequested, Shown.Updated, Shown.Accepted].map(
  (status) => `'${applicationStatusClientI18n[status]}'`,
);
/** Those that wait for the landlord, by name. */
export const applicationStatuses = $localize`${named.slice(0, -1).join(', ')}:first: and ${named.at(-1)}:last:`;

/**
 * Missing parts are dropped before joining, so a first name alone has no trailing space. The
 * company counts only when both names are empty, and with nothing at all the result is an empty
 * string.
 */
const nameOf = ({ first, last, company }: ProfileName): string => [first, last].filter(Boolean).join(' ') || (company ?? '');

/** Who wants to move in, and how far their screening is. */
@Injectable({ providedIn: 'root' })
export class HomeApplications {
  private readonly applicationApi = inject(ApplicationJsonApi);

  readonly link = ApplicationRoute.List;

  /**
   * `take` caps the applications, not the people in them. `toRow` depends on the `include` list: a
   * relation removed there is missing from its row.
   */
  load(take: number): Observable<HomeRow[]> {
    return this.applicationApi
      .getList({
        filter: { statuses: [Submitted, FeeRequested, InfoRequested, Updated, Accepted] },
        include: ['profile', 'profile.avatar', 'property', 'unit', 'applicants', 'screenings', 'meta'],
        custom: { take },
      })
      .pipe(map(({ list }) => list.map((application) => this.toRow(application))));
  }

  /**
   * With a listing the next step is to add an application; without one it is to list a property,
   * which needs a right in another section.
   */
  empty(hasListings: boolean): EmptyCard {
    if (hasListings)
      return {
        title: $localize`No applications`,
        text: $localize`There are no ${applicationStatuses}:statuses: applications yet.`,
        action: { label: $localize`Add application`, link: LandlordApplicationRoute.Wizard(), right, type: 'create' },
      };
    return {
      title: $localize`Manage applicants`,
      text: $localize`Let ${window.company.title}:brand: take each applicant from the first question to the lease.`,
      action: {
        label: $localize`List property`,
        link: ListingRoute.List,
        right: { section: PermissionSection.Listings, action: PermissionAction.View },
      },
    };
  }

  private toRow(application: Application): HomeRow {
    const { id, applicants = [], profile, property, screenings, unit } = application;
    // Serves as the title where there is no property, and opens the line of text in either case.
    const name = nameOf(profile.name);
    // The main applicant is left out here because `people` puts them first already. `Number()`
    // matters since `!==` compares types too: 7 and '7' would count as different, and the same
    // person would appear twice.
    const others = applicants.filter((applicant) => isCoApplicant(applicant) && applicant.profile.id !== Number(profile.id));
    // The main profile leads, so the cut to three further down keeps it: of five people, the main
    // one and the first two others remain.
    const people = [profile, ...others.map((applicant) => applicant.profile)].map((each) => {
      const person = nameOf(each.name);
      return { item: { name: person, avatar: each.avatar }, name: person };
    });
    const screening = ScreeningScoreHelper.getActiveScreening(screenings)?.status;
    // A row shows a screening status or the offer to get one, never both: any active status makes
    // this false. Without a status the helper decides, and where it declines the row has neither.
    const canBeScreened = !screening && ApplicationScreeningHelper.canBeScreened(application);
    return {
      id,
      link: ApplicationRoute.View(id),
      title: property ? PropertyHelper.getName(property, unit?.name) : name,
      text: [name, property?.fullAddress].filter(Boolean).join(' · '),
      // More don't find room.
      people: people.slice(0, 3),
      screening,
      action: canBeScreened
        ? {
            label: $localize`Get screening`,
            link: LandlordScreeningRoute.Wizard(),
            queryParams: { applicationId: id },
            right,
            type: 'get-screening',
          }
        : undefined,
    };
  }
}

/*
 * Describes the landlord's table of applications as data: its columns, and functions that give
 * each row its link and actions. The screening cell reuses the component of the cards, and gets
 * null instead of inputs when an application has no screenings.
 */
import { inject } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { type RowTable, drawnBy } from '@app/ui/patterns/table/column';
import type { Application } from '../api/application';
import { applicationStatusIconBadge } from '../api/application-labels';
import { ApplicationActionService } from '../shared/application-action.service';
import { applicationActions } from '../shared/application-actions';
import { ApplicationListCardScreeningProgressComponent } from './application-list-card-screening-progress.component';
import { applicationLink, companionsOf, personOf } from './listed-application';

/** Applications as landlords see them, for the field of a component. */
export function applicationTable(): RowTable<Application> {
  // inject() needs an injection context, so this function has to be called while a component is
  // being created and not from a later callback.
  const service = inject(ApplicationActionService);
  return {
    columns: [
      { title: $localize`Status`, key: 'status', status: ({ status }) => status, options: applicationStatusIconBadge },
      {
        title: $localize`Applicant`,
        person: personOf,
        // An empty result is passed on as it is, so somebody without companions doesn't get a bare
        // "with".
        note: (application) => {
          const companions = companionsOf(application);
          return companions && $localize`with ${companions}:names:`;
        },
      },
      { title: $localize`Date applied`, key: 'applied', day: ({ submitted_at }) => submitted_at, card: 'note' },
      {
        title: $localize`Screening`,
        key: 'screening',
        width: 'minmax(270px, 2fr)',
        cell: drawnBy(ApplicationListCardScreeningProgressComponent, ({ screenings }: Application) =>
          screenings.length ? { screenings } : null,
        ),
      },
      { title: $localize`Property`, key: 'home', text: ({ property, unit }) => PropertyHelper.getName(property, unit?.name), isLane: true },
    ],
    link: applicationLink,
    // Uses the service caught above, since inject() would throw by the time a row asks for its
    // actions.
    actions: (application) => applicationActions(application, service, true),
  };
}

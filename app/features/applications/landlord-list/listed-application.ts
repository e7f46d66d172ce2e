/*
 * Holds what a row of the landlord's list is made from: the query for its data and small functions
 * that turn an application into a link, names and an avatar. They rely on the query:
 * applicationLink needs status, companionsOf needs applicants, and personOf needs profile and
 * profile.avatar. A field or relation dropped there would be missing here.
 */
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import type { Application, ApplicationRecord } from '../api/application';
import { ApplicationRoute, LandlordApplicationRoute } from '../api/application-route';
import { ApplicationStatusHelper } from '../api/application-status';

/** What a row shows, and its menu needs. */
export const listedApplicationQuery: Partial<JsonApiQuery<ApplicationRecord>> = {
  fields: {
    application: ['status', 'submitted_at', 'user_id', 'property_id', 'unit_id', 'preferred_move_in_date'],
    application_meta: ['requestable_screening_package_types', 'draft_deletion_at'],
    property: ['name', 'type', 'currency'],
    units: ['name'],
    renter_profile: ['name', 'email', 'phone'],
    screening_request: ['status', 'created_at'],
  },
  include: [
    ...(['applicants', 'meta', 'profile', 'profile.avatar', 'property', 'rules'] as const),
    ...(['screenings', 'screenings.meta', 'unit'] as const),
  ],
  sort: '-created_at',
};

/** A draft is gone on with. */
export const applicationLink = ({ id, status }: Pick<Application, 'id' | 'status'>): string =>
  ApplicationStatusHelper.isDraft(status) ? LandlordApplicationRoute.Wizard(id) : ApplicationRoute.View(id);

/** Whoever would live there too. */
export const companionsOf = ({ applicants }: Pick<Application, 'applicants'>): string =>
  (applicants ?? []).map(({ profile }) => UserNamePipe.getName(profile.name)).join(', ');

/**
 * Expects the profile to be loaded, since its name is read unchecked. companionsOf is more lenient
 * about its relation and takes missing applicants as nobody.
 */
export const personOf = ({ profile }: Pick<Application, 'profile'>) => ({
  name: UserNamePipe.getName(profile.name),
  avatar: profile.avatar,
});

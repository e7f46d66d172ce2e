import { UserNamePipe } from '@app/core/user/user-name.pipe';
import type { Application } from '../api/application';
import { ApplicationRoute, LandlordApplicationRoute } from '../api/application-route';
import { ApplicationStatusHelper } from '../api/application-status';

/** A draft is gone on with. */
export const applicationLink = ({ id, status }: Pick<Application, 'id' | 'status'>): string =>
  ApplicationStatusHelper.isDraft(status) ? LandlordApplicationRoute.Wizard(id) : ApplicationRoute.View(id);

/** Whoever would live there too. */
export const companionsOf = ({ applicants }: Pick<Application, 'applicants'>): string =>
  (applicants ?? []).map(({ profile }) => UserNamePipe.getName(profile.name)).join(', ');

export const personOf = ({ profile }: Pick<Application, 'profile'>) => ({
  name: UserNamePipe.getName(profile.name),
  avatar: profile.avatar,
});

/*
 * Checks that the settings page shows a user just the subjects they have a right to, in the order
 * of their places. Made-up subjects replace those of real features, so the cases don't change when
 * a feature does.
 */
import type { Feature } from '@app/core/portals/feature';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRole } from '@app/core/user/user-role';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from './settings.lazy-states';

/**
 * The limit is spread into the link, not the subject: a subject shows up through the pages its
 * user may open.
 */
const subject = (place: number, title: string, limit: object) => ({
  place,
  title,
  icon: 'ri-key-2-line',
  description: '',
  test: title,
  links: [{ label: `${title} page`, route: '/page', test: `${title}-page`, ...limit }],
});
/**
 * Team comes first here but has place 2, so the expected "Accounting, Team" also proves the
 * sorting.
 */
const settings: Feature['settings'] = {
  landlord: [subject(2, 'Team', { role: UserRole.Landlord }), subject(1, 'Accounting', { section: PermissionSection.AccountingSettings })],
  tenant: [subject(1, 'Autopay', {})],
};
const rightTo = (section: PermissionSection) => ({ role: UserRole.LandlordAdmin, permissions: [{ section, actions: { view: true } }] });

it.each([
  ['the landlord', { role: UserRole.Landlord }, ['Accounting', 'Team']],
  ['a member who may see them', rightTo(PermissionSection.AccountingSettings), ['Accounting']],
  ['a member who may not', rightTo(PermissionSection.Accounting), ['There is nothing for you to set']],
])('leads %s to the settings that are theirs', async (_who, user, titles) => {
  // The selector takes in the placeholder's title too, so an empty list is told apart from a page
  // that failed to render.
  const screen = await openScreen('/settings', { feature: { ...feature, settings }, user });
  expect(await screen.texts('settings-item-title, placeholder-title')).toEqual(titles);
});

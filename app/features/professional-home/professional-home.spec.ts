/*
 * Checks how review averages are rounded, and the dashboard as it renders against a local host.
 * `openHome` opens the screen for a named user, and the cases vary the address, width, answers or
 * programme status.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { openScreen } from '@app/ui/testing/open-screen';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { reviewRate } from './api/review-rate';
import { ProfessionalHomeComponent } from './home/professional-home.component';

const features = [
  ...['accounting', 'contacts', 'feed', 'files', 'leases', 'maintenance', 'messenger', 'on-boarding', 'professional-portal', 'properties'],
  ...['tasks', 'verification'],
];
/**
 * Both parameters are dynamic, so a change of tab does not build the component anew.
 */
const home: NgHybridStateDeclaration = {
  name: 'professional_home',
  parent: 'app.root',
  url: '/dashboard?tab&page',
  params: { tab: { dynamic: true }, page: { dynamic: true } },
  component: ProfessionalHomeComponent,
};
/**
 * `options` is spread last and can therefore replace the feature or the host set here; `changes`
 * goes to the host.
 */
const openHome = async (name: string, options = {}, path = '/dashboard', changes = {}) =>
  openScreen(path, { feature: { states: { professional: [home] } }, host: await localHost(features, name, changes), ...options });

it.each([
  [null, 0],
  [0, 0],
  [4.26, 85],
  [4.025, 81],
  [4.975, 100],
])('writes an average of %s as %i percent', (average, percent) => expect(reviewRate(average)).toBe(percent));

it('shows what waits, and one of both lists', async () => {
  const screen = await openHome('pro');
  expect(await screen.texts('[data-test=review-rate]')).toEqual(['89%']);
  expect(await screen.texts('home-maintenance')).toHaveLength(1);
  await screen.goTo('/dashboard?tab=in_progress');
  expect(await screen.texts('tabs [aria-selected=true]')).toEqual(['In progress']);
});

// The refused statistics must cost only the figures, which turn into dashes, while both lists
// still render.
it('shows both lists on phones, and no figures that could not be read', async () => {
  const screen = await openHome('pro', { width: 375, answers: { 'GET /professional/statistics': refusal(500) } });
  expect(await screen.texts('home-maintenance')).toHaveLength(2);
  expect(await screen.texts('[data-test=outstanding], [data-test=reminders], [data-test=jobs]')).toEqual(['—', '—', '—']);
});

// An empty list in the second column means that no badge may appear at all.
it.each([
  [ProvettaStatus.LicenseUpdated, ['Pending'], 'View'],
  [ProvettaStatus.LicenseExpired, ['Expired'], 'Renew'],
  [ProvettaStatus.InProgress, [], 'Get verified'],
])('says of a programme that is "%s" what it means', async (status, badge, link) => {
  const screen = await openHome('pro', {}, '/dashboard', { provetta: { status } });
  expect(await screen.texts('home-sidebar e-status')).toEqual(badge);
  expect(await screen.texts('[data-test^=programme] a')).toContain(link);
});

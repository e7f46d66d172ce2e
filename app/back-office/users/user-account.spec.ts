/*
 * Opens the account screen of one fixed user against a local host and checks what its tabs show,
 * both when requests succeed and when some are refused. The account component is imported up
 * front, so the dynamic import in the states finds it already loaded.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { openScreen } from '@app/ui/testing/open-screen';
import '../fraud/shared/user-account.component';
import { states } from './users.states';

const features = ['fraud-score', 'merchant-accounts', 'payments', 'properties', 'staff-users', 'staff-verification', 'timeline'];
/**
 * Answers given here replace those of the local host for the named requests; without any, the host
 * answers everything.
 */
const open = async (answers = {}) =>
  openScreen('/users/admin/account/9801', { feature: { states: { staff: states } }, host: await localHost(features, 'support'), answers });

it('shows who shares a browser with the user, and that a report is being made', async () => {
  const screen = await open();
  await screen.click('Activity');
  await screen.click('Suspicious users');
  expect((await screen.texts('[data-test=suspicious-users]')).join()).toContain('Victor Hale');
  await screen.click('Suspicious report');
  await screen.click('Generate report');
  expect(await screen.texts('[data-test=in-progress]')).toEqual(['Report in progress']);
});

// Both requests fail with 500. The property count must then read 'Not available', since a zero
// would claim that the user has none.
it('says what could not be loaded, and never counts it as none', async () => {
  const failed = refusal(500, 'Out of order');
  const screen = await open({
    'GET /admin/users/9801/addresses/total': failed,
    'GET /admin/fraud/radar/auth_activity/9801': failed,
  });
  expect(await screen.texts('[data-test=listed-properties]')).toEqual(['Not available']);
  await screen.click('Activity');
  expect((await screen.texts()).join()).toContain('The activity could not be loaded');
});

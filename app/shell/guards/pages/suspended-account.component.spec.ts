/*
 * Opens the suspended-account page at its address and checks that it leads to "/" once the user
 * isn't suspended, be it from the start or after a change in the store.
 */
import { TestBed } from '@angular/core/testing';
import { PatchUser } from '@app/core/user/user.state';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import { feature } from './account.lazy-states';

const ann = { id: 1, role: 'tenant', name: 'Ann Lee', email: 'ann@demo.test' };
const open = (is_suspended: boolean) =>
  openScreen('/suspended_account', {
    feature,
    user: 'tenant',
    answers: { 'GET /auth/user': { user: { ...ann, is_suspended }, auth_data: {} } },
  });

it('is for nobody who was never suspended', async () => {
  expect((await open(false)).url).toBe('/');
});

it('stays until the suspension is lifted, also when the host says so sooner than the record of the page', async () => {
  const screen = await open(true);
  expect((await screen.texts()).join()).toContain('Your account is suspended');
  // No second answer comes from the host here: the patched store alone has to make the page leave.
  TestBed.inject(Store).dispatch(new PatchUser({ is_suspended: false }));
  await screen.texts();
  expect(screen.url).toBe('/');
});

import { TestBed } from '@angular/core/testing';
import type { AuthData } from '@app/core/user/user';
import { SetAuthData } from '@app/core/user/user.state';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import { OnBoardingStatisticEntryName, OnBoardingStatisticStatus } from './api/on-boarding-statistic';
import { OnBoardingHomePieceComponent } from './on-boarding-pieces';

const { Active, Closed } = OnBoardingStatisticStatus;

it('follows what its landlord does on other pages, and goes once it is closed', async () => {
  let status = Active;
  let isPassed = false;
  const statistic = () => ({ status, steps: [{ type: OnBoardingStatisticEntryName.Property, is_passed: isPassed }] });
  const close = () => {
    status = Closed;
    return statistic();
  };
  const answers = { 'GET /on_boarding/statistics': statistic, 'PATCH /on_boarding/statistics': close };
  const screen = await openScreen(OnBoardingHomePieceComponent, { answers });
  TestBed.inject(Store).dispatch(new SetAuthData({ onboarding: { status } } as AuthData));
  const percentage = () => screen.texts('[data-test=percentage]');
  expect(await percentage()).toEqual(['0%']);

  isPassed = true;
  await screen.goTo('/elsewhere');
  expect(await percentage()).toEqual(['100%']);
  await screen.click('Close the checklist');
  await screen.click('Confirm');
  expect(screen.sent('PATCH /on_boarding/statistics')).toEqual([{ status: Closed }]);
  expect(await percentage()).toEqual([]);
});

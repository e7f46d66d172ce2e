/*
 * Answers what is done and what is left of a checklist whose steps are contributed by features
 * through setupStep. The status is stored, one row per account, while the steps are worked out
 * anew for each request. Both routes answer in the same shape and admit the landlord role alone.
 */
import { OnBoardingStatisticEntryName, OnBoardingStatisticStatus } from '@app/features/account-setup/api/on-boarding-statistic';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { routes, seeds, table } from '../../core/feature';
import { choice } from '../../core/fields';
import type { Row } from '../../core/store';
import { setupStep } from './setup-step.part';

interface AccountSetup extends Row {
  readonly accountId: number;
  readonly status: OnBoardingStatisticStatus;
}

const setups = table<AccountSetup>('account_setup');
/**
 * Steps are sorted as the enum declares its names; a type missing there would get index -1 and
 * come first.
 */
const order = Object.values(OnBoardingStatisticEntryName);

/**
 * An account without a row counts as active, so none is needed until the first change.
 */
export const setupStatusOf = ({ store }: Call, accountId: number): OnBoardingStatisticStatus =>
  store.by(setups, 'accountId', accountId)[0]?.status ?? OnBoardingStatisticStatus.Active;

/** Those of features that are there, so that nobody is sent to a page that isn't. */
const statistics = (call: Call) => ({
  status: setupStatusOf(call, call.me.accountId),
  steps: call.registry
    .of(setupStep)
    .map(({ type, isPassed }) => ({ type, is_passed: isPassed(call) }))
    .filter(({ is_passed }) => is_passed !== undefined)
    .sort((one, other) => order.indexOf(one.type) - order.indexOf(other.type)),
});

/** The checklist belongs to the owner of the account. */
const access = { roles: [UserRole.Landlord] };

export const accountSetupRoutes = routes((api) => {
  api.get('/on_boarding/statistics', access, statistics);
  api.patch('/on_boarding/statistics', access, (call) => {
    const { status } = call.body({ status: choice(Object.values(OnBoardingStatisticStatus)) });
    // Looking for a row first keeps it at one per account, which setupStatusOf relies on when it
    // reads the first match.
    const [setup] = call.store.by(setups, 'accountId', call.me.accountId);
    if (setup) call.store.change(setups, setup.id, { status });
    else call.store.add(setups, { accountId: call.me.accountId, status });
    return statistics(call);
  });
});

export const accountSetupSeeds = seeds(setups, () => [
  { id: 1, accountId: 1, status: OnBoardingStatisticStatus.Closed },
  { id: 2, accountId: 2, status: OnBoardingStatisticStatus.Closed },
]);

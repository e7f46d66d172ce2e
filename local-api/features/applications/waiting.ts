import { CounterType } from '@app/core/counters/counter-type';
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { counters, extend } from '../../core/feature';
import { discountTable, paymentTable, transactionTable } from '../accounting/rows';
import { listings } from '../listings/listings';
import { applications } from './applications';
import { deletionOf } from './draft-ending';
import { owesFee } from './fee';
import { applicationInvitations } from './invitations';
import { invitations } from './invited';

export const withEnds = extend(applications, {
  relations: {
    meta: { of: 'application_meta', attributes: { should_pay_fee: owesFee, draft_deletion_at: deletionOf } },
  },
});

const tables = [applications, applicationInvitations, listings, transactionTable, paymentTable, discountTable];

/** What waits for the renter: to be answered, finished or paid. */
export const applicationCounters = counters(tables, {
  [CounterType.Applications]: (call) =>
    call.rows(invitations).length +
    call.store
      .by(applications, 'user_id', call.me.id)
      .filter(
        ({ status, ...application }) =>
          ApplicationStatusHelper.isDraft(status) ||
          status === ApplicationStatus.InfoRequested ||
          owesFee({ status, ...application }, call),
      ).length,
});

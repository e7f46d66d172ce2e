import { FasterPaymentHelper } from '@app/features/payments/api/faster-payment.helper';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { yesNo } from '../../core/fields';
import type { Work } from '../../core/work';
import { type MerchantRow, fasterPaymentOf, merchantOf, merchants } from '../accounts/merchants';
import { landlordAccess } from '../merchant-accounts/access';
import { tellPaymentsJob } from '../merchant-accounts/accounts';

const { Disabled, Enabled, Requested } = FasterPaymentStatus;

const gatewayIn = ({ asked }: Call): PaymentGateway => {
  const gateway = Object.values(PaymentGateway).find((each) => each === asked.params['gateway']);
  if (!gateway) throw notFound();
  return gateway;
};

const recordOf = (call: Call) => fasterPaymentOf(call.me.accountId, gatewayIn(call), call.store);

function move(work: Work, merchant: MerchantRow, faster: FasterPaymentStatus): void {
  work.store.change(merchants, merchant.id, { faster, ...(faster === Requested && { faster_at: work.now }) });
  work.later(tellPaymentsJob, 0, merchant.userId);
}

/** A step that the record allows: anything else was decided meanwhile, in another tab or by the service. */
function step(call: Call, to: FasterPaymentStatus, isOpen: (record: ReturnType<typeof recordOf>) => boolean) {
  const merchant = merchantOf(call.me.accountId, gatewayIn(call), call.store);
  if (!merchant || !isOpen(recordOf(call))) throw invalid({}, 'This can’t be done any more. Please load the page again.');
  move(call, merchant, to);
  return recordOf(call);
}

export const fasterPaymentRoutes = routes((api) => {
  const path = '/payments/:gateway/next_day_ach';
  api.get(path, landlordAccess, recordOf);
  api.post(`${path}/request`, landlordAccess, (call) =>
    step(call, Requested, (record) => FasterPaymentHelper.mayRequest(record) && !record.meta?.rules?.request?.code),
  );
  api.delete(`${path}/request`, landlordAccess, (call) => step(call, Disabled, FasterPaymentHelper.isAchRequested));
  api.post(path, { ...landlordAccess, isPersonal: 'money' }, (call) => {
    const agreements = call.body({ terms: yesNo, auto_draft: yesNo, charge_credit_card: yesNo });
    const missing = Object.entries(agreements).filter(([, isAccepted]) => !isAccepted);
    if (missing.length) throw invalid(Object.fromEntries(missing.map(([key]) => [key, 'Must be accepted'])));
    return step(call, Enabled, FasterPaymentHelper.isAllowedEnroll);
  });
  api.delete(path, landlordAccess, (call) => step(call, Disabled, FasterPaymentHelper.isAchEnabled));
});

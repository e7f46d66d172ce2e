import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { ScreeningPayer, ScreeningStatus } from '@app/features/screening/api/screening-request';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { soldProduct } from '../payments/products.part';
import { demandReader } from './agreeing';
import { ask } from './asking';
import { type ScreeningRow, isApplicant, screeningRequests } from './requests';
import { begin } from './searching';

/** For an account, whoever may order for that home. */
const isPayer = (request: ScreeningRow, call: Call): boolean =>
  request.payment_responsible === ScreeningPayer.Landlord
    ? request.accountId === call.me.accountId && call.may('applications', 'create') && call.mayEnter(screeningRequests, request)
    : isApplicant(request, call.me);

/** A landlord's money is held until the report is there. A renter's is taken at once, and goes back if none comes. */
export const soldScreening = soldProduct(PaymentProduct.TransUnion, (call, itemId) => {
  const request = call.store.find(screeningRequests, itemId);
  if (!request || !isPayer(request, call)) throw notFound();
  const isLandlord = request.payment_responsible === ScreeningPayer.Landlord;
  if (request.payment) throw invalid({}, 'This screening is paid already.');
  const isDue = request.status === (isLandlord ? ScreeningStatus.RequestedTenant : ScreeningStatus.WaitingSubmit);
  if (!isDue) throw invalid({}, 'This screening has ended meanwhile. No money was taken.');
  demandReader(request, call);
  return {
    price: request.price,
    isHeld: isLandlord,
    deliver: (payment) => {
      const paid = call.store.change(screeningRequests, request.id, { payment, is_placed: true });
      if (isLandlord) ask(call, paid);
      else begin(call, paid);
    },
  };
});

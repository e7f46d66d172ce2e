import '@angular/localize/init';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Clock } from '../../core/user';
import { mayCancel } from './online-rules';
import type { PaymentRow } from './rows';

it.each([
  // Ten in the evening of January 4 in New York.
  ['2026-01-05 03:00:00', '2026-01-05T10:59:00Z', true],
  ['2026-01-05 03:00:00', '2026-01-05T11:00:00Z', false],
  ['2026-01-05 15:00:00', '2026-01-06T10:59:00Z', true],
])('a bank payment of %s can be cancelled at %s: %s', (made_at, now, expected) => {
  const online = { gateway: PaymentGateway.StripeConnect, status: PaymentStatus.Pending, made_at };
  const clock = { store: { find: () => undefined }, time: Date.parse(now) } as unknown as Clock;
  expect(mayCancel({ accountId: 2, online } as PaymentRow, clock)).toBe(expected);
});

/*
 * Answers the provider's script while a bank account is added: it offers banks, takes the chosen
 * one and checks the deposits that prove it. The routes read the key and the client secret apart
 * from the rest, and give back the intent with its new status.
 */
import { routes } from '../../core/feature';
import { list, optional, text, whole, yesNo } from '../../core/fields';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { banksFor, takeBank, verifyDeposits } from './provider-banks';

const keys = { key: text(100), client_secret: text(100) };

/** What the provider's script asks for when somebody adds a bank account. */
export const providerBankPages = routes((api) => {
  /** Those that its window offers. */
  api.get('/dev/payments/banks', { open: true }, ({ query, store }) => banksFor(store, query['client_secret'] as string | undefined));

  api.post('/dev/payments/banks', { open: true }, (call) => {
    // Of the account number just the last four characters are taken, while the routing number must
    // have nine.
    const { key, client_secret, ...bank } = call.body({ ...keys, last4: text(4, 4), routing_number: text(9, 9), is_instant: yesNo });
    const { token, status } = takeBank(call, key, client_secret, bank);
    return { intent: { id: token, status } };
  });

  api.post('/dev/payments/deposits', { open: true }, (call) => {
    const { key, client_secret, ...proven } = call.body({ ...keys, amounts: list(whole(1, 99), 2), descriptor_code: optional(text(6, 0)) });
    const { token, status } = verifyDeposits(call, key, client_secret, proven);
    const intent = { id: token, status };
    if (status === PaymentIntentStatus.Succeeded) return { intent };
    // Canceled means that no try is left; any other status short of success invites another one.
    const isOver = status === PaymentIntentStatus.Canceled;
    const message = isOver
      ? 'This was the last try. The bank account could not be verified.'
      : 'This does not match what was deposited. Please look at your statement again.';
    // A mismatch is returned and not thrown, so the script gets the intent's status along with the
    // message.
    return { error: { message, setup_intent: intent } };
  });
});

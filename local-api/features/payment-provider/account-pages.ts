/*
 * Lists the payment accounts in the provider's book, newest addition first, with buttons to decide
 * on them by hand. A button posts its decision to the route below, which passes it on to
 * decideByHand.
 */
import { routes } from '../../core/feature';
import { choice } from '../../core/fields';
import { type Decision, decideByHand, dueOf, peopleOf, providerAccounts } from './provider-accounts';
import { providerBook } from './provider-book.part';

/**
 * The keys serve twice, for the buttons and for what the route accepts, so a decision added here
 * appears in both.
 */
const DECISIONS: Record<Decision, string> = { approve: 'Approve', reject: 'Reject', ask: 'Ask for more' };

export const accountsBook = providerBook('Accounts', (call) =>
  [...call.store.all(providerAccounts)].reverse().map((account) => {
    const { token, status, company, email } = account;
    const [person] = peopleOf(call, token);
    const due = dueOf(call, account);
    // The title takes the company's name, else the first person's, else the token. What is still
    // due follows the email, and is left out if nothing is.
    return {
      title: `${company?.name ?? (person ? `${person.first_name} ${person.last_name}` : token)}: ${status}`,
      text: `${email}${due.length ? `, needs ${due.join(', ')}` : ''}`,
      buttons: (Object.keys(DECISIONS) as Decision[]).map((decision) => ({
        label: DECISIONS[decision],
        path: `/dev/payments/accounts/${token}`,
        body: { decision },
      })),
    };
  }),
);

export const accountDecisions = routes((api) => {
  api.post('/dev/payments/accounts/:account', { open: true }, (call) => {
    const { decision } = call.body({ decision: choice(Object.keys(DECISIONS) as Decision[]) });
    decideByHand(call, call.asked.params['account']!, decision);
  });
});

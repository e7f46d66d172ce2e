import { fromCents } from '@app/core/model/money';
import { FcaStatus } from '@app/features/payments/api/fca';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice } from '../../core/fields';
import { providerMethods } from './provider';
import { providerBook } from './provider-book.part';
import { providerConnections, statementLines, writeLine } from './provider-statements';

const MADE_BY_HAND = {
  deposit: { amount: 500_00, currency: 'USD', description: 'Deposit at the counter' },
  withdrawal: { amount: -49_50, currency: 'USD', description: 'Withdrawal at the counter' },
};

const BUTTONS = { deposit: 'Deposit 500.00', withdrawal: 'Withdraw 49.50', disconnect: 'End connection' };

type Step = keyof typeof BUTTONS;
const steps = Object.keys(BUTTONS) as Step[];

const NEWEST = 3;

export const statementsBook = providerBook('Statements', ({ store }) =>
  [...store.all(providerConnections)].reverse().map(({ id, method, status, permissions }) => {
    const { bank_name = 'Bank', last4 = '' } = store.by(providerMethods, 'token', method)[0] ?? {};
    const lines = store.by(statementLines, 'method', method);
    const newest = [...lines].sort((one, other) => other.date.localeCompare(one.date) || other.id - one.id).slice(0, NEWEST);
    const told = newest.map(({ date, description, amount }) => `${date} ${description} ${fromCents(amount).toFixed(2)}`);
    return {
      title: `${bank_name} •••• ${last4}: ${status}`,
      text: [`may tell ${permissions.join(', ').replace(/_/g, ' ')}`, `${lines.length} lines`, ...told].join('; '),
      buttons: steps.map((step) => ({ label: BUTTONS[step], path: `/dev/payments/connections/${id}`, body: { step } })),
    };
  }),
);

export const statementSteps = routes((api) => {
  api.post('/dev/payments/connections/:id', { open: true }, (call) => {
    const { step } = call.body({ step: choice(steps) });
    const connection = call.store.find(providerConnections, call.id);
    if (!connection) throw notFound();
    if (step === 'disconnect') call.store.change(providerConnections, connection.id, { status: FcaStatus.Disconnected });
    else writeLine(call, connection.method, MADE_BY_HAND[step]);
  });
});

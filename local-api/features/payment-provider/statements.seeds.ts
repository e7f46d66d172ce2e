import { toCents } from '@app/core/model/money';
import { FcaPermission, FcaStatus } from '@app/features/payments/api/fca';
import { seeds } from '../../core/feature';
import { providerConnections, statementLines } from './provider-statements';

const { Active, Disconnected } = FcaStatus;
const { PaymentMethod, Transactions } = FcaPermission;

/** Bank accounts of the demonstration, by the provider's tokens. */
export const [OPERATING, RENTS, TRUST, DEPOSITS] = [200, 201, 202, 203].map((id) => `pm_seed_${id}`) as [string, string, string, string];

export const connectionSeeds = seeds(providerConnections, () =>
  (
    [
      [OPERATING, Active, [PaymentMethod, Transactions]],
      [RENTS, Active, [PaymentMethod, Transactions]],
      [TRUST, Disconnected, [PaymentMethod, Transactions]],
      [DEPOSITS, Active, [PaymentMethod]],
    ] as const
  ).map(([method, status, permissions], index) => ({ id: index + 1, token: `fca_seed_${index + 1}`, method, status, permissions })),
);

type Line = readonly [day: number, amount: number, description: string];

/** What the books know of, and the interest, of which they don't. */
const known: readonly Line[] = [
  [-3, 500, 'Deposit of 2 checks'],
  [-6, 420, 'Deposit of 2 checks'],
  [-9, 380.5, 'Lone Star Insurance, refund'],
  [-12, -100, 'Safe deposit box'],
  [-2, 49.5, 'Interest'],
];

/** The bank moves what is left over to savings in the evening, and back. */
const sweeps = Array.from({ length: 22 }, (_, index): Line[] => {
  const amount = 180 + ((index * 37) % 60) * 5.25;
  return [
    [-4 - index * 2, amount, 'Sweep from savings'],
    [-4 - index * 2, -amount, 'Sweep to savings'],
  ];
}).flat();

const checks = Array.from({ length: 11 }, (_, index): Line => [-1 - index * 4, index % 2 ? -0.01 : 0.01, 'Account check']);

const rents = Array.from({ length: 250 }, (_, index): Line => {
  const day = -1 - Math.floor(index / 10);
  if (index % 3 === 1) return [day, -(150 + ((index * 53) % 600) + 0.4), `Check ${2100 + index}`];
  return [day, 40 + ((index * 71) % 700), `Mobile deposit ${4000 + index}`];
});

const trust = Array.from({ length: 20 }, (_, index): Line => [
  -20 - index * 2,
  index % 4 === 3 ? -(120 + index * 3.5) : 400 + index * 25,
  index % 4 === 3 ? `Check ${880 + index}` : `Deposit ${310 + index}`,
]);

/** Ids begin with the given one. */
const statements = [
  { method: OPERATING, first: 1, lines: [...known, ...sweeps, ...checks] },
  { method: RENTS, first: 1001, lines: rents },
  { method: TRUST, first: 2001, lines: trust },
];

export const statementSeeds = seeds(statementLines, (seeded) =>
  statements.flatMap(({ method, first, lines }) =>
    lines.map(([day, amount, description], index) => ({
      id: first + index,
      token: `fctxn_seed_${first + index}`,
      method,
      date: seeded.day(day),
      description,
      amount: toCents(amount),
      currency: 'USD',
    })),
  ),
);

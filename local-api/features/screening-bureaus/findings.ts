/** What the bureaus find about somebody, told by the social security number alone. */
export interface Findings {
  /** Nobody of that number: no credit history, and no identity questions. */
  readonly isUnknown?: true;
  readonly score: number;
  readonly tradelines: number;
  /** The days by which payments are late, the worst last. */
  readonly late: readonly (30 | 60 | 90 | 120)[];
  readonly collections: number;
  readonly publicRecords: number;
  readonly evictions: number;
  readonly doesIncomeFit: boolean;
  readonly nationalRecords: number;
  /** For each county, the number of counts in each of its records. */
  readonly counties: readonly (readonly number[])[];
}

const nothing = { late: [], collections: 0, publicRecords: 0, evictions: 0, nationalRecords: 0, counties: [] } as const;

/** These numbers belong to nobody. */
export const TEST_PEOPLE: Readonly<Record<string, { what: string; findings: Findings }>> = {
  '987654320': {
    what: 'score 791, nothing late, nothing found, the income fits',
    findings: { ...nothing, score: 791, tradelines: 6, doesIncomeFit: true },
  },
  '987654321': {
    what: 'score 548, payments late, collections, public records, evictions and offenses; the income doesn’t fit',
    findings: {
      score: 548,
      tradelines: 9,
      late: [30, 60, 90, 120],
      collections: 2,
      publicRecords: 2,
      evictions: 3,
      doesIncomeFit: false,
      nationalRecords: 2,
      counties: [[3, 1], [2]],
    },
  },
  '987654322': {
    what: 'unknown to the credit bureau, no records',
    findings: { ...nothing, isUnknown: true, score: 0, tradelines: 0, doesIncomeFit: true },
  },
};

/** Of many people the same is known, so that nobody learns a number from what is found. */
const KINDS = 97;

/** Stands for the number wherever something has to be kept. */
export const kindOf = (ssn: string): string => (TEST_PEOPLE[ssn] ? ssn.slice(-1) : `other-${Number(ssn) % KINDS}`);

export function findingsOf(kind: string): Findings {
  const known = Object.entries(TEST_PEOPLE).find(([ssn]) => kindOf(ssn) === kind);
  if (known) return known[1].findings;
  const number = Number(kind.split('-')[1]);
  const score = 540 + ((number * 37) % 290);
  const isLate = score < 670;
  return {
    score,
    tradelines: 2 + (number % 6),
    late: isLate ? [30, ...(score < 600 ? [60 as const] : [])] : [],
    collections: score < 600 ? 1 : 0,
    publicRecords: number % 17 === 0 ? 1 : 0,
    evictions: number % 13 === 0 ? 1 : 0,
    doesIncomeFit: number % 5 !== 0,
    nationalRecords: number % 11 === 0 ? 1 : 0,
    counties: number % 7 === 0 ? [[1]] : [],
  };
}

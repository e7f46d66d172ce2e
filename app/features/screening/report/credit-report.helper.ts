/*
 * Turns the raw credit report into a score with its rank, totals and sorted addresses. The methods
 * keep no state, and an absent applicant or amount leads to null or zero.
 */
import { TransUnionConfig } from '../api/screening-score.helper';
import type { BureauAmount, CreditApplicant, ReportedAddress, ScreeningReports, Tradeline } from '../api/screening-report';
import { CreditAddressStatus } from '../api/screening-report';

export enum ScreeningScoreRank {
  Bad = 'bad',
  Fair = 'fair',
  Good = 'good',
  VeryGood = 'very_good',
  Excellent = 'excellent',
}

/** From so many points on. */
const RANKS: readonly [number, ScreeningScoreRank][] = [
  [800, ScreeningScoreRank.Excellent],
  [740, ScreeningScoreRank.VeryGood],
  [670, ScreeningScoreRank.Good],
  [580, ScreeningScoreRank.Fair],
  [TransUnionConfig.creditScore.min, ScreeningScoreRank.Bad],
];

/**
 * Follows the declaration order of the enum, so moving its members reorders the addresses.
 */
const ADDRESS_ORDER = Object.values(CreditAddressStatus);

export class ScreeningCreditReportHelper {
  /** Nobody, where the bureau doesn't know the person. */
  static getApplicant({ trans_union_credit_report }: ScreeningReports): CreditApplicant | null {
    return trans_union_credit_report?.Applicants?.[0] ?? null;
  }

  static getScore(applicant: CreditApplicant | null): number {
    // A missing or unreadable score becomes 0.
    return Number(applicant?.ScoreModel?.Score?.Results) || 0;
  }

  static getRank(score: number): ScreeningScoreRank {
    // The limits fall, so the first one reached wins: 700 misses 800 and 740 and is Good from 670
    // on. A score below them all is Bad too.
    return RANKS.find(([from]) => score >= from)?.[1] ?? ScreeningScoreRank.Bad;
  }

  /** Some amounts arrive as texts. */
  static getTotal(tradelines: readonly Tradeline[], key: 'BalanceAmount' | 'CreditLimit' | 'AmountPastDue'): number {
    // Without `toNumber`, a text would be appended instead of added.
    return tradelines.reduce((total, line) => total + toNumber(line[key]), 0);
  }

  /** The bureau writes them in capitals, and in any order. */
  static getAddresses(addresses: readonly ReportedAddress[] = []): (ReportedAddress & { text: string })[] {
    const place = ({ Status }: ReportedAddress) => (Status ? ADDRESS_ORDER.indexOf(Status) : ADDRESS_ORDER.length);
    // `map` makes a new array, so `sort` leaves the caller's list alone.
    return addresses
      .map((address) => {
        const { StreetAddress, City, State, PostalCode } = address;
        // The state stays as it is: "FL" must not become "Fl".
        return { ...address, text: [capitalize(StreetAddress), capitalize(City), State, PostalCode].filter(Boolean).join(', ') };
      })
      .sort((one, other) => place(one) - place(other));
  }
}

export const toNumber = (amount: BureauAmount | undefined): number => Number(amount) || 0;

const capitalize = (text = ''): string =>
  text
    .toLowerCase()
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

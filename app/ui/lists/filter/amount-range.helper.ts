/**
 * Turns typed amount ranges into numbers, with null for an open bound, and widens a range around
 * an amount.
 */
export interface AmountRange {
  gte: number | null;
  lte: number | null;
}

type TypedRange = Partial<Record<keyof AmountRange, string | number | null>>;

/** A missing bound is open. */
export class AmountRangeHelper {
  static transformQueryParams({ gte, lte }: TypedRange): AmountRange {
    return { gte: toNumber(gte), lte: toNumber(lte) };
  }

  static getAmount({ amount }: { amount?: TypedRange | null } = {}): AmountRange {
    return AmountRangeHelper.transformQueryParams(amount ?? {});
  }

  /** Widens a range until the amount lies in it. */
  static updateAmountRange(range: TypedRange | null | undefined, amount: number): AmountRange {
    const { gte, lte } = AmountRangeHelper.transformQueryParams(range ?? {});
    // From 10 to 20 with the amount 25 becomes 10 to 25. An open bound stays null, as it already
    // admits the amount.
    return { gte: gte === null ? null : Math.min(gte, amount), lte: lte === null ? null : Math.max(lte, amount) };
  }
}

/**
 * Number('') would be 0, a real bound, so empty text is caught first.
 */
const toNumber = (bound: string | number | null | undefined): number | null => (bound == null || bound === '' ? null : Number(bound));

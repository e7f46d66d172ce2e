import type { Tradeline } from '../api/screening-report';

/** One code for each month: "1" is on time, "2" to "5" are 30 to 120 days late, "X" is unknown. */
enum TradelineDaysLateCode {
  Ninety = '4',
  OneHundredTwenty = '5',
}

/** How often it was paid 30, 60, 90 and 120 days late. */
export function countLate({ PaymentPattern = '', Times30DaysLate = 0, Times60DaysLate = 0 }: Tradeline): number[] {
  const count = (code: string) => PaymentPattern.split(code).length - 1;
  return [Times30DaysLate, Times60DaysLate, count(TradelineDaysLateCode.Ninety), count(TradelineDaysLateCode.OneHundredTwenty)];
}

/** What stands in the circle of a month, and the name of its colour. */
const paymentPatternCodes: Readonly<Record<string, { value: string; color: string }>> = {
  1: { value: 'OK', color: 'green' },
  2: { value: '30', color: 'yellow' },
  3: { value: '60', color: 'orange' },
  [TradelineDaysLateCode.Ninety]: { value: '90', color: 'pink' },
  [TradelineDaysLateCode.OneHundredTwenty]: { value: '120', color: 'red' },
  X: { value: '–', color: 'gray' },
};

export interface PaymentMonth {
  /** "Mar". */
  month: string;
  /** Nothing for a code that nobody knows. */
  value?: string;
  color?: string;
}

export interface PaymentYear {
  year: number;
  paymentPatterns: PaymentMonth[];
}

const monthName = new Intl.DateTimeFormat('en-US', { month: 'short', timeZone: 'UTC' });

/** The months of a tradeline by year, back from `start`. They are counted, so that a 31st skips none. */
export function getPaymentYears(pattern: string, start: string): PaymentYear[] {
  const last = Number(start.slice(0, 4)) * 12 + Number(start.slice(5, 7)) - 1;
  const years: PaymentYear[] = [];
  [...pattern].forEach((code, index) => {
    const [year, month] = [Math.floor((last - index) / 12), (last - index) % 12];
    if (years.at(-1)?.year !== year) years.push({ year, paymentPatterns: [] });
    years.at(-1)!.paymentPatterns.push({ month: monthName.format(Date.UTC(year, month)), ...paymentPatternCodes[code] });
  });
  return years;
}

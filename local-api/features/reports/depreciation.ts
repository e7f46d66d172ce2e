import type { Depreciation, DepreciationParameters, DepreciationRow } from '@app/features/reports/api/depreciation';
import { fromCents, toCents } from '@app/core/model/money';

/**
 * What a property cost without its land, written off in equal parts: one for each year, whose last day stands for it. Of the month in
 * which it begins half counts, and the last year takes what is left.
 */
export function depreciate(
  { date, depreciable_years_remaining: years, end_of_fiscal_year, land_value, price }: DepreciationParameters,
  today: string,
): Depreciation {
  const cost = toCents(price) - toCents(land_value);
  const [begin = 0, month = 0] = date.split('-').map(Number);
  const first = end_of_fiscal_year - month + 0.5;
  const annual = Math.round(cost / years);
  const count = 1 + Math.max(0, Math.ceil((years * 12 - first) / 12));
  const list: DepreciationRow[] = [];
  for (let index = 0, former = 0; index < count; index++) {
    const expense =
      index === count - 1 ? cost - former : Math.min(cost - former, index ? annual : Math.round((cost * first) / (12 * years)));
    const all = former + expense;
    list.push({
      paymentYear: begin + index,
      paymentDate: `${begin + index}-${end_of_fiscal_year}-31`,
      beginningBookValue: fromCents(cost - former),
      annualExpense: fromCents(expense),
      accumulatedAmount: fromCents(all),
      endingBookValue: fromCents(cost - all),
    });
    former = all;
  }
  const year = Number(today.slice(0, 4));
  return {
    summary: {
      final_payment_date: list.at(-1)!.paymentDate,
      first_payment_date: list[0]!.paymentDate,
      annual_depreciation: fromCents(annual),
      depreciation_expense: list.find(({ paymentYear }) => paymentYear === year)?.annualExpense ?? 0,
      accumulated_depreciation: list.filter(({ paymentYear }) => paymentYear <= year).at(-1)?.accumulatedAmount ?? 0,
    },
    list,
  };
}

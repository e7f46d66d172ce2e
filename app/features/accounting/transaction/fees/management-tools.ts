/*
 * Describes the two tabs of the management tools page and turns its month filter into dates. The
 * option keys have the form that `daysOf` reads back.
 */
import { toDateTime } from '@app/ui/services/dates/date-time';
import { TransactionAccount } from '../api/transaction-account';
import { ManagementFeeRoute, OwnerInvoiceRoute } from '../api/transaction-route';

/** One tab of the page. */
export interface ManagementTool {
  key: string;
  label: string;
  route: string;
  account: TransactionAccount;
  add: { label: string; route: string };
  failed: string;
}

export const managementFeeTool: ManagementTool = {
  key: 'management-fees',
  label: $localize`Management fees`,
  route: ManagementFeeRoute.List,
  account: TransactionAccount.ExpenseManagementFee,
  add: { label: $localize`Add management fee`, route: ManagementFeeRoute.Add },
  failed: $localize`The management fees could not be loaded`,
};

export const ownerDistributionTool: ManagementTool = {
  key: 'owner-distributions',
  label: $localize`Owner distributions`,
  route: OwnerInvoiceRoute.DistributionList,
  account: TransactionAccount.ExpenseOwnerDistribution,
  add: { label: $localize`Add owner distribution`, route: OwnerInvoiceRoute.Distribution },
  failed: $localize`The owner distributions could not be loaded`,
};

export const managementTools = [managementFeeTool, ownerDistributionTool];

const MONTHS = 13;

/** The next one, and a year back: "2026-12". */
export const monthOptions = () =>
  Array.from({ length: MONTHS }, (_, index) => {
    // Index 0 is next month, 1 this month and 12 eleven months ago: in December 2026 the list runs
    // from January 2027 down to January 2026. Going to the first of the month before adding keeps
    // days such as the 31st out of the count.
    const month = toDateTime()
      .startOfMonth()
      .addMonths(1 - index);
    return { key: month.format('yyyy-MM'), value: month.format('MMMM yyyy') };
  });

/** The days of such a month, wherever the address has it from. */
export function daysOf(month: string | undefined): { gte: string; lte: string } | null {
  const first = toDateTime(`${month}-01`);
  // 2026-02 gives 1 to 28 February; no month or an invalid one gives null.
  return month && first.isValid ? { gte: first.format(), lte: first.endOfMonth().format() } : null;
}

/*
 * Writes one help article for every seeded kind of report and files it under the landlord's help.
 * The kinds decide what is made; reportTypeI18n gives the title and answers the body, both looked
 * up by the kind's key. Since answers is a Record over ReportType, a new type doesn't compile
 * until it has its sentence here. The help categories and the report kinds have to be seeded
 * before this runs.
 */
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportType } from '@app/features/reports/api/report-type';
import { UserRole } from '@app/core/user/user-role';
import { seeds } from '../../core/feature';
import { reportKinds } from '../reports/report-kinds';
import { helpArticles, helpCategories } from './help-center';

/** What each report tells. */
const answers: Record<ReportType, string> = {
  [ReportType.Amortization]: 'What each loan costs: how much of every payment is interest, and what you still owe.',
  [ReportType.Depreciation]: 'What your homes and their equipment lose in value each year, for your taxes.',
  [ReportType.Contacts]: 'Names, phone numbers and addresses of everybody you work with, to print or to send.',
  [ReportType.DepositDetails]: 'Which deposits you hold, for which leases, and what was returned or kept.',
  [ReportType.GeneralExpense]: 'What you have spent, by category, in the time that you choose.',
  [ReportType.GeneralIncome]: 'What you have earned, by category, in the time that you choose.',
  [ReportType.LeaseStatement]: 'All invoices and payments of a lease, with what is still open.',
  [ReportType.Maintenance]: 'What was repaired, by whom, how long it took and what it cost.',
  [ReportType.MonthlyProperty]: 'What came in and went out for a property, month by month.',
  [ReportType.OnlinePayments]: 'Each payment that was made online, and when it arrived in your bank.',
  [ReportType.OperatingStatement]: 'Income less running costs, for each property and for all of them.',
  [ReportType.ProfitLossStatement]: 'What is left of your income after all expenses.',
  [ReportType.PropertyExpense]: 'What a property costs, by category and by unit.',
  [ReportType.PropertyOwnerStatement]: 'What an owner’s homes have earned and cost, and what was paid out.',
  [ReportType.ProviderStatement]: 'What a service pro has billed, and what was paid.',
  [ReportType.RentRoll]: 'Who lives where, for which rent and until when. Vacant units are named too.',
  [ReportType.Screening]: 'Who was screened, when, and with which result.',
  [ReportType.TaxPreparer]: 'Income and expenses in the order of the tax form, for whoever prepares your taxes.',
  [ReportType.TenantStatement]: 'What a tenant was charged, has paid and still owes.',
  [ReportType.PropertyMarket]: 'What homes like yours are let for nearby.',
  [ReportType.TaxForm]: 'Who gets a 1099 form from you, with the amounts of the year.',
};

/** Each report leads to its own. */
export const reportHelpSeeds = seeds(helpArticles, [1201, 1299], (seeded) => {
  // Limited to one portal, so that a category of the same name in another portal can't be taken.
  const groups = seeded.by(helpCategories, 'portal', UserRole.Landlord);
  // Found by its exact name: once it is renamed in the seeds, reading group.id throws at the first
  // kind.
  const group = groups.find(({ name }) => name === 'Reports')!;
  // The article takes its id from the kind's faq_id, so two kinds must not share one. It is filed
  // in the group and in the group's parent; categoryPart in help-pages.ts then shows it once,
  // under the group.
  return seeded.all(reportKinds).map(({ faq_id, key }) => ({
    id: faq_id,
    title: `What does the report “${reportTypeI18n[key]}” show?`,
    body: `<p>${answers[key]}</p>`,
    category_ids: [group.id, group.parent_category_id!],
  }));
});

import { safeAddress } from '@app/core/http/safe-address';
import { reminderOffsetI18n } from '@app/core/model/reminder-offset-i18n';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import type { Insurance, Loan, Purchase } from '../../api/home-records';
import { propertyLoanPaymentsDueI18n, propertyLoanTypeI18n } from '../../api/loan-labels';
import { PropertyFormLimits } from '../../api/property-form-limits';
import type { RecordKind } from './record-kind';

/**
 * Null and the empty string pass straight through, so a missing address doesn't become a link to
 * mailto:null. The two helpers below work alike.
 */
const mailTo = (email: string | null) => email && `mailto:${email}`;
/**
 * The plus is added here, so the number must be stored without one: 1555 becomes tel:+1555.
 */
const callTo = (number: string | null) => number && `tel:+${number}`;
const phone = (number: string | null) => number && PhoneMaskPipe.transform(number);

export const insuranceKind: RecordKind<Insurance> = {
  key: 'insurances',
  icon: 'ri-shield-check-line',
  heading: $localize`Insurances`,
  empty: $localize`No insurances added`,
  most: PropertyFormLimits.insurances,
  // Insurances have no title of their own and are numbered by place. The position counts from 0,
  // so the first one reads Insurance 1, and the numbers shift when an earlier one is removed.
  title: (_insurance, position) => $localize`Insurance ${position + 1}:number:`,
  // A price that was left open is shown as an amount of 0.
  summary: ({ effective_date, expiration_date, price }, { amount, date }) => [
    { label: $localize`Effective date`, value: date(effective_date) },
    { label: $localize`Expiration date`, value: date(expiration_date) },
    { label: $localize`Price`, value: amount(price ?? 0), isStrong: true },
  ],
  // The website is shown without its leading http or https, in whatever case, while the link is
  // made from the full address by safeAddress. Its row is hidden when there is none. The reminder
  // reads Off unless it is switched on, and without a period it takes the label stored under 0.
  details: (insurance) => [
    { label: $localize`Company`, value: insurance.company_name },
    { label: $localize`Policy number`, value: insurance.policy_number },
    {
      label: $localize`Website`,
      value: insurance.company_www.replace(/^https?:\/\//i, ''),
      href: safeAddress(insurance.company_www),
      isShown: !!insurance.company_www,
    },
    {
      label: $localize`Notification`,
      value: insurance.notification ? reminderOffsetI18n[insurance.notification_period ?? 0] : $localize`Off`,
    },
    { label: $localize`Agent`, value: insurance.agent_name },
    { label: $localize`Email`, value: insurance.agent_email, href: mailTo(insurance.agent_email) },
    { label: $localize`Phone`, value: phone(insurance.agent_phone), href: callTo(insurance.agent_phone) },
    { label: $localize`Details`, value: insurance.details },
  ],
  test: ({ company_name }) => company_name,
  // The dynamic import puts the form in a chunk of its own, loaded when this is called and not
  // along with the list.
  form: () => import('./forms/property-insurance-modal.component').then((file) => file.PropertyInsuranceModalComponent),
};

export const loanKind: RecordKind<Loan> = {
  key: 'loans',
  icon: 'ri-bank-line',
  heading: $localize`Loans`,
  empty: $localize`No loans added`,
  most: PropertyFormLimits.loans,
  title: ({ title }) => title,
  // The loan amount needs no fallback because the form requires it. The current balance is
  // optional there, so an empty one reads as 0.
  summary: ({ start_date, total_amount, current_balance }, { amount, date }) => [
    { label: $localize`Start date`, value: date(start_date) },
    { label: $localize`Loan amount`, value: amount(total_amount), isStrong: true },
    { label: $localize`Current balance`, value: amount(current_balance ?? 0), isStrong: true },
  ],
  // An absent type skips the lookup and is passed on as it is. Absent due payments use the label
  // under 0, and the optional call covers a value without a label. A rate of 3.5 reads 3.5%.
  details: (loan) => [
    { label: $localize`Rate`, value: `${loan.rate}%` },
    { label: $localize`Term`, value: $localize`${loan.term}:count: years` },
    { label: $localize`Type`, value: loan.type && propertyLoanTypeI18n[loan.type] },
    { label: $localize`Payments due`, value: propertyLoanPaymentsDueI18n[loan.payments_due ?? 0]?.toLowerCase() },
    { label: $localize`Bank name`, value: loan.bank_name },
    { label: $localize`Contact person`, value: loan.banker_name },
    { label: $localize`Email`, value: loan.banker_email, href: mailTo(loan.banker_email) },
    { label: $localize`Phone`, value: phone(loan.banker_phone), href: callTo(loan.banker_phone) },
  ],
  test: ({ title }) => title,
  form: () => import('./forms/property-loan-modal.component').then((file) => file.PropertyLoanModalComponent),
};

export const purchaseKind: RecordKind<Purchase> = {
  key: 'purchase',
  icon: 'ri-home-smile-line',
  heading: $localize`Purchase`,
  empty: $localize`No purchase added`,
  most: PropertyFormLimits.purchase,
  title: () => $localize`Purchase`,
  // The record's date is renamed to day because the formatter in the second parameter is called
  // date too.
  summary: ({ date: day, price }, { amount, date }) => [
    { label: $localize`Purchase date`, value: date(day) },
    { label: $localize`Price`, value: amount(price), isStrong: true },
  ],
  // Down payment and land value fall back to 0 before they are formatted. The remaining years are
  // a plain number and not money, so they bypass amount.
  details: (purchase, { amount }) => [
    { label: $localize`Down payment`, value: amount(purchase.down_payment ?? 0) },
    { label: $localize`Annual depreciation`, value: amount(purchase.annual_depreciation) },
    { label: $localize`Land value`, value: amount(purchase.land_value ?? 0) },
    { label: $localize`Depreciable years remaining`, value: purchase.depreciable_years_remaining },
    { label: $localize`Details`, value: purchase.details },
  ],
  // Details can be null, so the empty string keeps the result a string.
  test: ({ details }) => details ?? '',
  form: () => import('./forms/property-purchase-modal.component').then((file) => file.PropertyPurchaseModalComponent),
};

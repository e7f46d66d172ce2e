/*
 * Builds the ordered list of questions that the move-in wizard asks. An entry ties a step's id and
 * category to the form control that holds its answer, and `when` decides whether the step applies.
 * The list is built once per wizard, but conditions and changing titles are functions that read
 * the form when they are called, so one answer can add, drop or reword later steps. Steps of one
 * category stand next to each other, which matters because a category is saved with its last step.
 */
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { isTied } from '@app/features/contacts/contact/api/contact-status';
import type { LeaseWizardForm } from './lease-wizard.form';
import { LeaseWizardCategory as Category, LeaseWizardStep as Step, LeasesWizardLateFeeType } from './lease-wizard-step';

/**
 * Functions rather than values, because screen width, currency and insurance can differ between
 * the building of the list and the moment a step is evaluated.
 */
interface Context {
  isMobile(): boolean;
  money(amount: number | null): string;
  isInsuranceAvailable(): boolean;
}

/** What is asked, and when. Phones have shorter words. */
export function leaseWizardSteps(form: LeaseWizardForm, { isMobile, money, isInsuranceAvailable }: Context): WizardStep[] {
  const either = (desktop: string, phone: string) => () => (isMobile() ? phone : desktop);
  // Unanswered (null) and no (false) both count as no rent here. Conditions that must tell them
  // apart compare with null or false themselves.
  const hasRent = () => !!form.hasRent.value;
  // Also read by the deposit's split question, so that tenants are asked about splitting once and
  // not twice.
  const isSplitAsked = () => hasRent() && form.hasSeveralTenants;
  // 'both' matches either type, so a lease with two late fees shows both amount steps. A type of
  // null becomes an empty string, which matches neither.
  const hasLateFee = (type: LeasesWizardLateFeeType) => () =>
    hasRent() && !!form.hasLateFee.value && [type, 'both'].includes(form.lateFeeType.value ?? '');
  const splitDescription = $localize`Divide it equally into separate invoices or let them pay jointly.`;

  return [
    { id: Step.Property, category: Category.Tenants, control: form.home, title: $localize`Which home is it?` },
    { id: Step.Tenant, category: Category.Tenants, control: form.tenantIds, title: $localize`Who moves in?` },
    {
      id: Step.TenantShare,
      category: Category.Tenants,
      control: form.residents.formGroup,
      title: $localize`Who shall see the lease?`,
      description: $localize`Tenants get an invitation to a free account, where they find the lease and pay their rent.`,
      // One tenant for whom `isTied` is false is enough to ask. With no clients, `some` gives
      // false and the step is left out.
      when: () => form.clients().some(({ status }) => !isTied(status)),
    },
    {
      id: Step.RentRecurringChoice,
      category: Category.Transactions,
      control: form.hasRent,
      isChoice: true,
      title: either($localize`Do you want to add automatic Recurring Rent?`, $localize`Recurring Rent`),
      description: $localize`Enable the automatic lease rent invoicing.`,
    },
    {
      id: Step.RentRecurring,
      category: Category.Transactions,
      control: form.rent,
      when: hasRent,
      title: $localize`How much is the rent, and from when?`,
    },
    {
      id: Step.Duration,
      category: Category.Transactions,
      control: form.rent,
      // Compares strictly with false, so that nothing shows while the rent question is open. This
      // step and the rent step share `form.rent`, and at most one of them applies.
      when: () => form.hasRent.value === false,
      title: $localize`How long does the lease last?`,
    },
    {
      id: Step.SplitChoice,
      category: Category.Transactions,
      control: form.isRentSplit,
      isChoice: true,
      when: isSplitAsked,
      // A function, because the amount is entered in an earlier step. A disabled amount is missing
      // from the group's value, hence the fallback to null.
      title: () =>
        isMobile()
          ? $localize`Split Rent`
          : $localize`Do you want to split ${money(form.rent.value.amount ?? null)}:amount: of Rent by the number of tenants?`,
      description: splitDescription,
    },
    {
      id: Step.RentSplit,
      category: Category.Transactions,
      control: form.rentShares,
      title: $localize`How much does each tenant pay?`,
      // With rent, `isSeparated` goes by the answer to the rent's split question.
      when: () => hasRent() && form.isSeparated,
    },
    {
      id: Step.DepositChoice,
      category: Category.Transactions,
      control: form.hasDeposit,
      isChoice: true,
      title: either($localize`Do you require a deposit?`, $localize`Is Deposit required?`),
      description: either(
        $localize`Invoice for any type of deposit and input the date it was paid or is due.`,
        $localize`Invoice for any type of deposit.`,
      ),
    },
    {
      id: Step.Deposit,
      category: Category.Transactions,
      control: form.deposit,
      when: () => !!form.hasDeposit.value,
      title: $localize`How much is the deposit?`,
    },
    {
      id: Step.DepositSplitChoice,
      category: Category.Transactions,
      control: form.isDepositSplit,
      isChoice: true,
      title: () =>
        isMobile()
          ? $localize`Split Deposit`
          : $localize`Do you want to split ${money(form.deposit.value.amount ?? null)}:amount: of Deposit by the number of tenants?`,
      description: splitDescription,
      // With two tenants and a deposit, this is asked if there is no rent. If there is rent, the
      // earlier split answer counts for the deposit too.
      when: () => !!form.hasDeposit.value && form.hasSeveralTenants && !isSplitAsked(),
    },
    {
      id: Step.DepositSplit,
      category: Category.Transactions,
      control: form.depositShares,
      title: $localize`How much of the deposit does each tenant pay?`,
      // `isSeparated` takes the rent's answer or, without rent, the deposit's, so splitting the
      // rent leads here as well.
      when: () => !!form.hasDeposit.value && form.isSeparated,
    },
    {
      id: Step.ConvertToMonthChoice,
      category: Category.Transactions,
      control: form.isConverted,
      isChoice: true,
      title: either($localize`Does the lease go on month-to-month after its end?`, $localize`Month-to-month after the end`),
      description: $localize`If not, it ends on its last day, and so do its invoices.`,
      // Waits for the rent question, since the dates are asked in the step that depends on it. A
      // lease that is month-to-month already has no end to go on from.
      when: () => form.hasRent.value !== null && !form.rent.value.is_month_to_month,
    },
    {
      id: Step.LateFeeChoice,
      category: Category.ExtraFee,
      control: form.hasLateFee,
      isChoice: true,
      title: either($localize`Do you want to enable automatic Late fees?`, $localize`Automatic Rent late fees`),
      description: either(
        $localize`The system will automatically generate the following late fee once the tenant's grace period has expired.`,
        $localize`Enable the automatic late fee invoicing.`,
      ),
      // Stays listed while the rent question is open. After a no, none of the late fee steps
      // applies and the category is empty.
      when: () => form.hasRent.value !== false,
    },
    {
      id: Step.LateFeeOptions,
      category: Category.ExtraFee,
      control: form.lateFeeType,
      isChoice: true,
      title: $localize`Which late fee?`,
      when: () => hasRent() && !!form.hasLateFee.value,
    },
    {
      id: Step.LateFeeDaily,
      category: Category.ExtraFee,
      control: form.lateFee.formGroup,
      title: $localize`How much is the daily late fee?`,
      when: hasLateFee(LeasesWizardLateFeeType.Daily),
    },
    {
      id: Step.LateFeeOnce,
      category: Category.ExtraFee,
      control: form.lateFee.formGroup,
      title: $localize`How much is the one-time late fee?`,
      when: hasLateFee(LeasesWizardLateFeeType.Onetime),
    },
    {
      id: Step.InsuranceChoice,
      category: Category.Insurance,
      control: form.isInsured,
      isChoice: true,
      when: isInsuranceAvailable,
      title: $localize`Do you require Renters Insurance?`,
      description: $localize`If yes, a tenant would need to purchase the insurance or provide the one they already have.`,
    },
    {
      id: Step.Insurance,
      category: Category.Insurance,
      title: $localize`Who of the tenants needs it?`,
      // Has no control, so the wizard component validates this step itself when it is saved.
      when: () => isInsuranceAvailable() && !!form.isInsured.value,
    },
  ];
}

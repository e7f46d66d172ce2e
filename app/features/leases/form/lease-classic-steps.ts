import type { AbstractControl } from '@angular/forms';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import type { LeaseClassicEditor } from './lease-classic-editor';
import { LeaseClassicCategory as Category, LeaseClassicStep as Step } from './lease-classic-step';

const NEXT = $localize`Next`;

const rentText = {
  new: $localize`You can enable the automatic lease rent invoicing. The first invoice date is the date the first invoice was/will be due. Then pick what due date the recurring transaction will be set for. If you don't want the system to post the recurring rent invoicing, turn the toggle off.`,
  renew: $localize`If you renew a lease, all the changes will be applied on the lease renewal date specified above. You can increase or decrease rent and change the schedule.`,
  edit: $localize`If you edit the transaction, all the changes will be applied to the newly created transactions. If you modify the transaction before it next recurs, the change will be "inherited" by future recurrences only! If you don't want the system to post the recurring rent invoicing, turn the toggle off.`,
};

/** Each part of the form has its control at the first step that is always there. */
export function leaseClassicSteps(editor: LeaseClassicEditor, save: (category: Category) => Promise<unknown>): WizardStep[] {
  const isRenewal = editor.mode() === 'renew';
  const control = (category: Category, form: AbstractControl) => ({ control: form, save: () => save(category) });
  return [
    {
      id: Step.Property,
      category: Category.PropertyTenant,
      title: $localize`Property`,
      description: isRenewal
        ? $localize`The next lease begins on the day after the current one ends. One without an end date ends today.`
        : $localize`Which home is rented, and for how long.`,
      ...control(Category.PropertyTenant, editor.propertyForm.formGroup),
    },
    {
      id: Step.Tenant,
      category: Category.PropertyTenant,
      nextText: NEXT,
      title: $localize`Tenants`,
      description: $localize`Those who sign the lease and pay the rent. Children and others who live with them are dependents.`,
    },
    {
      id: Step.InvoicingType,
      category: Category.PropertyTenant,
      nextText: NEXT,
      title: $localize`Invoicing type`,
      description: $localize`Invoice settings will assist in creating invoices for this lease. Select the scenario on how your tenants will be responsible for the invoices.`,
      when: () => editor.clients().length > 1,
    },
    {
      id: Step.Rent,
      category: Category.Transaction,
      title: $localize`Recurring rent`,
      description: () => (isRenewal ? rentText.renew : editor.mode() === 'edit' ? rentText.edit : rentText.new),
      ...control(Category.Transaction, editor.transactionForm.formGroup),
    },
    {
      id: Step.Deposit,
      category: Category.Transaction,
      nextText: NEXT,
      title: $localize`Deposits`,
      description: isRenewal
        ? $localize`What is held now goes over to the next lease by itself. Add what the tenants shall pay beside it.`
        : $localize`They are invoiced at once, and held until the tenants move out.`,
    },
    {
      id: Step.OtherTransaction,
      category: Category.Transaction,
      nextText: NEXT,
      title: $localize`Other transactions`,
      description: $localize`Whatever else the tenants pay, such as parking or a pet fee.`,
      when: editor.mayReadBooks,
    },
    {
      id: Step.LateFee,
      category: Category.ExtraFee,
      title: $localize`Late fees`,
      description: $localize`They are charged by themselves when the rent isn't paid in time.`,
      when: editor.isRecurring,
    },
    {
      id: Step.ManagementFee,
      category: Category.ExtraFee,
      title: $localize`Management fee`,
      description: $localize`What you charge the owner for each rent.`,
      when: editor.hasManagementFee,
    },
    {
      id: Step.RenewalFee,
      category: Category.ExtraFee,
      title: $localize`One-time renewal fee`,
      description: $localize`Select this option if you want the system to automatically create a lease renewal fee transaction every time when you go through the Renew Lease process. The transaction is posted once the renewed lease is created and signed.`,
      when: editor.hasRenewalFee,
      control: editor.renewalFeeForm.formGroup,
    },
    {
      id: Step.Utility,
      category: Category.ExtraFee,
      title: $localize`Utilities`,
      description: $localize`Select who is responsible for paying and maintaining the utilities service. Add Utility Providers Contact Information under the property information to be provided in the lease.`,
      // Without insurance it is the last one.
      nextText: () => (editor.isInsurance() ? NEXT : undefined),
      ...control(Category.ExtraFee, editor.lateFeeForm.formGroup),
    },
    {
      id: Step.Insurance,
      category: Category.AdditionalServices,
      title: $localize`Renters Insurance`,
      description: $localize`You can require or make it optional for the tenants on this lease to get the renters insurance.`,
      when: editor.isInsurance,
      ...control(Category.AdditionalServices, editor.insurance),
    },
  ];
}

import { FormControl, FormGroup, Validators } from '@angular/forms';
import { EntityType } from '@app/core/model/entity-type';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserClientRole } from '@app/core/user/user-role';
import { FormFilesHelper } from '@app/ui/files/upload/form-files.helper';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { Transaction } from '../api/transaction';
import { TransactionAccount, TransactionAccountSection as Section } from '../api/transaction-account';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionHelper } from '../api/transaction.helper';

/** What the address of a new invoice may name. */
export type InvoiceParams = Partial<Record<'client_id' | 'lease_id' | 'property_id' | 'unit_id', string>>;

const toId = (id: number | string | null | undefined): number | null => Number(id) || null;

/** A new invoice: an empty one, or one like another. */
export class InvoiceFormModel extends FormModel {
  readonly formGroup;

  constructor(
    private readonly isExpense: boolean,
    today: DateTime,
    ownCurrency: string,
    { client_id, lease_id, property_id, unit_id }: InvoiceParams = {},
    source?: Transaction,
  ) {
    super();
    const newSection = isExpense ? Section.PropertyExpense : Section.PropertyIncome;
    this.formGroup = new FormGroup({
      section: new FormControl({ value: source?.meta.account_section ?? newSection, disabled: !!source }, { nonNullable: true }),
      account_id: new FormControl<number | null>(source?.account_id ?? null, Validators.required),
      date: new FormControl(DateTime.from(source?.date ?? today).format(), Validators.required),
      amount: new FormControl<number | null>(source?.amount ?? null, [Validators.required, Validators.min(0.01)]),
      is_public: new FormControl(source?.is_public ?? true, { nonNullable: true }),
      client: new FormGroup({ id: new FormControl(toId(source?.client_id ?? client_id), Validators.required) }),
      currency: new FormControl(source?.currency ?? ownCurrency, { nonNullable: true }),
      item_id: new FormControl(toId(source ? source.item_id : lease_id), Validators.required),
      property_id: new FormControl(toId(source ? source.property_id : property_id), Validators.required),
      unit_id: new FormControl(toId(source ? source.unit_id : unit_id)),
      files: new FormControl<StoredFile[]>(FormFilesHelper.getFormFiles(source?.files ?? []), { nonNullable: true }),
      details: new FormControl(source?.details ?? '', { nonNullable: true, validators: Validators.maxLength(200) }),
    });
    this.formGroup.controls.section.valueChanges.subscribe((section) => {
      const general = isExpense ? TransactionAccount.ExpenseGeneral : TransactionAccount.IncomeGeneral;
      const isGeneral = TransactionHelper.isGeneralSection(section);
      // Each section has accounts of its own.
      this.formGroup.patchValue({ account_id: isGeneral ? general : null, currency: ownCurrency });
    });
  }

  /** A general invoice belongs to no property, and only tenants have a lease. */
  follow(section: Section, payer?: { role: UserClientRole }): void {
    const isGeneral = TransactionHelper.isGeneralSection(section);
    for (const key of ['property_id', 'unit_id', 'is_public']) this.toggleEnable(key, !isGeneral);
    this.toggleEnable('item_id', !isGeneral && (!payer || payer.role === UserClientRole.Tenant));
  }

  /** What is disabled doesn't travel. */
  getBody() {
    const { section, currency } = this.formGroup.getRawValue();
    const { client, item_id, property_id, unit_id, account_id, details, amount, date, is_public, files } = this.formGroup.value;
    return {
      section,
      currency,
      client,
      item_id,
      property_id,
      unit_id,
      category: this.isExpense ? TransactionCategory.Expense : TransactionCategory.Income,
      item_category: item_id ? EntityType.PropertyUnitLease : null,
      transactions: [{ account_id, details, amount, date, is_public, files, currency }],
    };
  }
}

/*
 * Builds the form group of a new invoice and turns it into the body for the host. Start values
 * come from a source invoice if there is one, else from the address and the variant. Afterwards
 * the fields of the variant, the section and the payer decide which controls are enabled. That
 * state carries the rules: a disabled control neither blocks the form with its validators nor
 * appears in `value`, which `getBody` relies on.
 */
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { EntityType } from '@app/core/model/entity-type';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserClientRole } from '@app/core/user/user-role';
import { FormFilesHelper } from '@app/ui/files/upload/form-files.helper';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { TransactionAccountSection as Section } from '../api/transaction-account';
import { methodControls } from '../payments/payment.form';
import type { InvoiceSource, InvoiceVariant } from './invoice-variant';

/** What the address of a new invoice may name. */
export type InvoiceParams = Partial<Record<'account_sub_id' | 'client_id' | 'lease_id' | 'property_id' | 'unit_id', string>>;

const dayOf = (date: DateTime | string | null | undefined): string | null => (date ? DateTime.from(date).format() : null);
/**
 * Address values are text: '10' gives 10, while a missing one, '' or '0' gives null.
 */
const toId = (id: number | string | null | undefined): number | null => Number(id) || null;

/** A new invoice: an empty one, or one like another. */
export class InvoiceFormModel extends FormModel {
  readonly formGroup;

  constructor(
    private readonly variant: InvoiceVariant,
    today: DateTime,
    ownCurrency: string,
    { account_sub_id, client_id, lease_id, property_id, unit_id }: InvoiceParams = {},
    source?: InvoiceSource,
    isPublic = true,
  ) {
    super();
    const { details = 200, fields, sections } = variant;
    // The first section sets the defaults, so a variant needs at least one.
    const [{ section: first, account = null }] = sections;
    // A source shuts out the contact, lease, property and unit of the address, even where its own
    // are empty. Its section is fixed, hence disabled.
    this.formGroup = new FormGroup({
      section: new FormControl<Section>({ value: source?.meta.account_section ?? first, disabled: !!source }, { nonNullable: true }),
      account_id: new FormControl<number | null>(source?.account_id ?? (toId(account_sub_id) || account), Validators.required),
      date: new FormControl(dayOf(source?.date ?? today), Validators.required),
      amount: new FormControl<number | null>(source?.amount ?? null, [Validators.required, Validators.min(0.01)]),
      is_public: new FormControl(source?.is_public ?? isPublic, { nonNullable: true }),
      client: new FormGroup({
        id: new FormControl(toId(source ? (source.client_id ?? source.client?.id) : client_id), Validators.required),
      }),
      currency: new FormControl(source?.currency ?? ownCurrency, { nonNullable: true, validators: Validators.required }),
      item_id: new FormControl(toId(source ? source.item_id : lease_id), Validators.required),
      property_id: new FormControl(toId(source ? source.property_id : property_id), Validators.required),
      unit_id: new FormControl(toId(source ? source.unit_id : unit_id)),
      files: new FormControl<StoredFile[]>(FormFilesHelper.getFormFiles(source?.files ?? []), { nonNullable: true }),
      details: new FormControl(source?.details ?? '', { nonNullable: true, validators: Validators.maxLength(details) }),
      payments: new FormArray([new FormGroup({ ...methodControls(), bank_account_id: new FormControl<number | null>(null) })]),
      start_date: new FormControl(dayOf(source?.start_date ?? today), Validators.required),
      end_date: new FormControl(dayOf(source?.end_date), Validators.required),
      period: new FormControl(source?.period ?? RecurrenceFrequency.Frequency1month, { nonNullable: true }),
    });
    // Without a method no `payments` reach the body, and `getBody` tells by that where the files
    // belong.
    if (!fields.includes('method')) this.toggleEnable('payments', false);
    const isRecurring = fields.includes('recurrence');
    // Either one date or a start, end and period are in use. The others must be disabled, as a
    // required but empty `end_date` would keep the form invalid.
    this.toggleEnable('date', !isRecurring);
    for (const key of ['start_date', 'end_date', 'period']) this.toggleEnable(key, isRecurring);
    // The currency goes back to the default as well, whatever was set under the old section.
    this.formGroup.controls.section.valueChanges.subscribe((section) => {
      // Each section has accounts of its own.
      this.formGroup.patchValue({ account_id: this.sectionOf(section).account ?? null, currency: ownCurrency });
    });
  }

  sectionOf(section: Section) {
    const { sections } = this.variant;
    return sections.find((each) => each.section === section) ?? sections[0];
  }

  /** A general invoice belongs to no property, and only tenants have a lease. One for a request names that, whoever pays. */
  follow(section: Section, payer?: { role: UserClientRole }): void {
    const { isGeneral } = this.sectionOf(section);
    const isForRequest = this.variant.fields.includes('request');
    // Service pros keep jobs that belong to no property on record.
    const hasHome = !isForRequest || !!this.formGroup.getRawValue().property_id;
    // The property id is read raw above, because an earlier call may have disabled its control,
    // and `value` would then lack it. A request with property 5 keeps these three enabled; one
    // with null loses them.
    for (const key of ['property_id', 'unit_id', 'is_public']) this.toggleEnable(key, !isGeneral && hasHome);
    // As long as nobody is chosen, a lease is asked for. A service pro without a request then
    // drops `item_id`, so its validator no longer blocks.
    const isForLease = !payer || payer.role === UserClientRole.Tenant;
    this.toggleEnable('item_id', !isGeneral && (isForLease || isForRequest));
  }

  /** What is disabled doesn't travel. */
  getBody(): object {
    const { category, fields } = this.variant;
    // Read raw, since the section of a copied invoice is disabled and would be missing.
    const { section, currency } = this.formGroup.getRawValue();
    // `place` keeps what is left, such as client, property, unit and lease.
    const { account_id, details, amount, date, is_public, files, payments, ...place } = this.formGroup.value;
    const subject = fields.includes('request') ? EntityType.Workorder : EntityType.PropertyUnitLease;
    const item_category = place.item_id ? subject : null;
    // A recurring invoice travels flat, with no list of transactions.
    if (fields.includes('recurrence')) return { ...this.formGroup.value, section, currency, category, item_category };
    return {
      ...place,
      section,
      currency,
      category,
      item_category,
      transactions: [{ account_id, details, amount, date, is_public, currency, ...(!payments && { files }) }],
      // Its receipts are those of the payment.
      ...(payments && { payments: payments.map((payment) => ({ ...payment, date, details, files })) }),
    };
  }
}

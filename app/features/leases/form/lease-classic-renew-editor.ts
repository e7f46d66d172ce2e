import type { HttpContext } from '@angular/common/http';
import { Injectable, inject, signal } from '@angular/core';
import { addDays, invoiceOn, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { DateTime } from '@app/ui/services/dates/date-time';
import { firstValueFrom } from 'rxjs';
import { LeaseStatus } from '../api/lease';
import { LeaseRules } from '../api/lease-rules';
import type { ActivatedLease, LandlordLease, LeaseOtherCharge, LeaseRenewBody } from '../api/lease-write';
import { type RentChange, RentChangeAmountHelper } from '../api/rent-change';
import { firstInvoiceAfter, lastDayOf } from '../api/renewal';
import { LeaseClassicEditor } from './lease-classic-editor';
import type { LeaseClassicMode } from './lease-classic-mode';

const toDay = (date: string): string => DateTime.from(date).format(NamedFormats.DBDateString);

type Rent = NonNullable<LandlordLease['lease_transactions']['rent']>;

/** As the tenants will pay it by then. */
const getChangedRent = (rent: Rent, change: RentChange): Rent => ({
  ...rent,
  amount: RentChangeAmountHelper.getNewRentAmount({ ...change, currentAmount: rent.amount ?? 0 }),
  split: RentChangeAmountHelper.getNewShares(rent.split ?? [], change),
});

/** The next lease of the same tenants, as it is proposed. Whatever was charged once stays with the old one. */
export function getNextLease(lease: LandlordLease, today: string): LandlordLease {
  const { rent: known, additional } = lease.lease_transactions;
  const { increase_rent: change } = lease;
  const lastDay = lastDayOf(lease, today);
  const rent_from = addDays(lastDay, 1);
  const term = { from: lease.rent_from, to: lastDay };
  const begin = <Charge extends Partial<LeaseOtherCharge>>({ posted, ...charge }: Charge) => {
    const schedule = { period: charge.period as RecurrenceFrequency, day: charge.day ?? null };
    const next = posted?.next ?? invoiceOn(charge.invoice_date!, schedule.day);
    return { ...charge, id: null, posted: null, invoice_date: firstInvoiceAfter(term, next, schedule) };
  };
  const rent = known && begin(known);
  const yearAfter = (day: string) => nextDate(day, null, RecurrenceFrequency.Frequency1year);
  const isChanged = !!rent && !!change && change.start_date <= rent.invoice_date;
  return {
    ...lease,
    rent_from,
    // The old one may have run out years ago.
    rent_to: yearAfter(rent_from) > today ? yearAfter(rent_from) : yearAfter(today),
    lease_transactions: {
      rent: isChanged ? getChangedRent(rent, change) : rent,
      deposits: [],
      additional: additional.filter(({ period }) => period).map(begin),
    },
    increase_rent: isChanged ? null : change,
    step_info: { residents: false, transactions: false, notification: false, insurance: false },
  };
}

/** The form of a renewal. Nothing is stored before its end: until then, each part is only checked. */
@Injectable()
export class LeaseClassicRenewEditor extends LeaseClassicEditor {
  override readonly mode = signal<LeaseClassicMode>('renew');
  private readonly dateFormatService = inject(DateFormatService);
  private isBegun = false;

  override get isChanged(): boolean {
    return this.isBegun || super.isChanged;
  }

  override async load(context?: HttpContext): Promise<LandlordLease> {
    const [lease, { number: name }] = await Promise.all([
      firstValueFrom(this.landlordLeaseApi.getItem(this.id()!, context)),
      firstValueFrom(this.landlordLeaseApi.number()),
    ]);
    const next = { ...getNextLease(lease, toDay(this.today.format())), name };
    this.show(next);
    this.renewalFeeForm.setFee(lease.renewal_fee);
    if (lease.increase_rent) {
      const day = this.dateFormatService.format(lease.increase_rent.start_date, 'date');
      this.rentNote.set(
        next.increase_rent
          ? $localize`The change of rent that is planned for ${day}:date: goes over to this lease.`
          : $localize`With the change of rent that is planned for ${day}:date:.`,
      );
    }
    const previous = lease.lease_transactions.rent?.posted?.previous;
    if (lease.lease_status === LeaseStatus.Ended && previous && previous >= next.rent_from) {
      const day = this.dateFormatService.format(previous, 'date');
      const again = $localize`Rent that was posted until ${day}:date: counts again, up to the first invoice.`;
      this.rentNote.update((note) => `${note} ${again}`.trim());
    }
    return next;
  }

  override isAllowed({ rules }: LandlordLease): boolean {
    return LeaseRules.canRenew(rules);
  }

  override async savePropertyTenant(): Promise<void> {
    const terms = this.bodies.terms();
    await this.validate({});
    const clients = this.clients();
    const { residents: known, ...lease } = this.lease()!;
    const insured = this.insurance.value.residents ?? known;
    const residents = clients.map((user_client) => {
      const isSame = ({ user_client_id }: { user_client_id: number }) => user_client_id === user_client.id;
      const is_insurance_required = insured.find(isSame)?.is_insurance_required ?? !!this.insurance.value.is_insurance_required;
      return { ...terms.residents.find(isSame), user_client_id: user_client.id, is_insurance_required, user_client };
    });
    const { lease_type, roommate_invoicing_type = lease.roommate_invoicing_type, rent_to } = terms;
    const next = { ...lease, lease_type, roommate_invoicing_type, rent_to: rent_to && toDay(rent_to), residents };
    this.lease.set(next);
    this.transactionForm.setClients(next, clients);
    this.insurance.setValue({ ...this.insurance.value, residents });
  }

  override async saveTransactions(): Promise<boolean> {
    const lease_transactions = this.bodies.charges();
    if (!(await this.askForLaterEnd((context) => this.validate({ lease_transactions }, context)))) return false;
    const { is_zero, ...rent } = lease_transactions.rent;
    const invoice_date = rent.invoice_date && toDay(rent.invoice_date);
    this.lease.update((lease) => ({
      ...lease!,
      lease_transactions: { ...lease!.lease_transactions, rent: { ...rent, invoice_date, meta: { is_zero } } },
    }));
    return true;
  }

  override async saveExtraFees(): Promise<void> {
    await this.validate(this.getFees());
  }

  override saveInsurance(): Promise<unknown> {
    return this.validate(this.getInsurance());
  }

  override async activate(): Promise<ActivatedLease | false> {
    const lease = this.lease()!;
    if (!(await this.otherTenantsService.confirm(lease.unit_id, lease, true))) return false;
    const parts = { ...this.bodies.terms(), ...this.getInsurance(), ...this.getFees() };
    return this.landlordLeaseApi.renew(lease.id, { ...parts, lease_transactions: this.bodies.charges() });
  }

  /** With the terms, on which the rest depends. */
  private async validate(part: LeaseRenewBody, context?: HttpContext): Promise<void> {
    await this.landlordLeaseApi.renewValidate(this.id()!, { ...this.bodies.terms(), ...part }, context);
    this.isBegun = true;
  }

  private getFees(): LeaseRenewBody {
    const renewal_fee = this.hasRenewalFee() ? (this.renewalFeeForm.formGroup.value as LeaseRenewBody['renewal_fee']) : undefined;
    return { ...this.bodies.fees(), renewal_fee };
  }

  private getInsurance(): LeaseRenewBody {
    if (!this.isInsurance()) return {};
    const { residents: insured = [], ...insurance } = this.insurance.value;
    const residents = this.bodies.terms().residents.map((resident) => ({
      ...resident,
      is_insurance_required: !!insured.find(({ user_client_id }) => user_client_id === resident.user_client_id)?.is_insurance_required,
    }));
    return { ...insurance, residents };
  }
}

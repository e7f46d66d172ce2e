import { PartySide } from '@app/core/model/party-side';
import { FeeBasis } from '@app/core/model/fee-basis';
import { isMoney } from '@app/core/model/money';
import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import { FeeDailyType, FeeOnetimeType, type LateFeeSettings } from '@app/features/leases/api/late-fee';
import { LeaseInvoicingType, LeaseType, type UtilityPayers } from '@app/features/leases/api/lease';
import { LeaseConfig } from '@app/features/leases/api/lease-config';
import type { LeaseManagementFee } from '@app/features/leases/api/management-fee';
import {
  choice,
  date,
  type Fields,
  idOf,
  type Kind,
  list,
  maybe,
  money,
  number,
  optional,
  record,
  recordOf,
  type Sent,
  text,
  whole,
  yesNo,
} from '../../core/fields';
import { isRecord } from '../../core/query';
import { email, phone } from '../contacts/contact-fields';
import { chargeTable } from './charges';

/** Of a record that comes back as it was read: whatever can't be written is left aside. */
export const partOf = <F extends Fields>(fields: F): Kind<Sent<F>> => ({
  read(sent, place) {
    const known = isRecord(sent) ? Object.fromEntries(Object.entries(sent).filter(([key]) => Object.hasOwn(fields, key))) : sent;
    return record(fields).read(known, place);
  },
});

const steps = optional(partOf({ residents: yesNo, transactions: yesNo, notification: yesNo, insurance: yesNo }));

const terms = {
  lease_type: maybe(choice([LeaseType.Fixed, LeaseType.MonthToMonth])),
  rent_from: maybe(date),
  rent_to: maybe(date),
  convert_type_after_end: maybe(yesNo),
  roommate_invoicing_type: maybe(choice([LeaseInvoicingType.Separated, LeaseInvoicingType.Combined])),
  step_info: steps,
};

const dependent = partOf({
  firstName: text(128),
  lastName: text(128),
  relation: maybe(text(256)),
  birthday: maybe(date),
  email: maybe(email(127)),
  phone: maybe(phone),
});

const resident = partOf({ user_client_id: idOf('userClient'), is_shared: maybe(yesNo), is_insurance_required: maybe(yesNo) });

export const residentFields = {
  ...terms,
  name: maybe(text(128)),
  property_id: idOf('property'),
  unit_id: idOf('units'),
  residents: list(resident),
  resident_ids: optional(list(idOf('userClient'))),
  additional_occupants: maybe(list(dependent, LeaseConfig.ADDITIONAL_OCCUPANTS_LIMIT)),
  application_id: maybe(idOf('application')),
  // The form that began it.
  flow: maybe(text(50)),
};

/** It may be nothing: then there is no invoice for that tenant. */
const share: Kind<number> = {
  read(sent, place) {
    const value = number(0, Number.MAX_SAFE_INTEGER).read(sent, place);
    if (value !== undefined && !isMoney(value)) place.errors[place.path] = 'Must be an amount without fractions of a cent.';
    return value;
  },
};

const charge = {
  id: maybe(whole(1, Number.MAX_SAFE_INTEGER)),
  account_id: idOf('transaction_account'),
  account_sub_id: maybe(idOf('transaction_account')),
  amount: money,
  invoice_date: maybe(date),
  split: maybe(list(partOf({ client_id: idOf('userClient'), amount: share }))),
};

const schedule = { period: whole(0, 9), day: maybe(whole(1, 31)) };

export type SentCharge = Sent<typeof charge> & Partial<Sent<typeof schedule>>;
export type SentRent = { is_zero: true } | (Sent<typeof charge> & Sent<typeof schedule> & { is_zero?: false });

/** Without recurring rent nothing else of it counts. */
const rent: Kind<SentRent> = {
  read: (sent, place) =>
    isRecord(sent) && sent['is_zero']
      ? { is_zero: true }
      : partOf({ ...charge, ...schedule, account_id: optional(charge.account_id) as Kind<number> }).read(sent, place),
};

/** Posted ones come back too. They stay, and forms count without them. */
const deposits: Kind<SentCharge[]> = {
  read(sent, place) {
    const isPosted = ({ id }: { id?: unknown }) => {
      const known = place.call.store.find(chargeTable, Number(id));
      return known?.is_posted && known.lease_id === place.call.id;
    };
    return list(partOf(charge)).read(Array.isArray(sent) ? sent.filter((each) => !isRecord(each) || !isPosted(each)) : sent, place);
  },
};

export const transactionFields = {
  ...terms,
  lease_transactions: partOf({
    rent: maybe(rent),
    deposits: maybe(deposits),
    additional: maybe(list(partOf({ ...charge, ...schedule }), LeaseConfig.TRANSACTIONS_LIMIT)),
  }),
};

const percent = maybe(number(0.01, 100));

const lateFees = partOf({
  type_onetime: maybe(yesNo),
  type_onetime_type: maybe(choice(Object.values(FeeOnetimeType))),
  type_onetime_amount_fixed: maybe(money),
  type_onetime_amount_recurring: percent,
  type_onetime_amount_outstanding: percent,
  type_daily: maybe(yesNo),
  type_daily_type: maybe(choice(Object.values(FeeDailyType))),
  type_daily_amount_fixed: maybe(money),
  type_daily_amount_outstanding: percent,
  type_daily_limit_amount: maybe(money),
});

/** Only what is charged is kept, so that no left-over amount looks like a fee. */
export const lateFeeSettings: Kind<LateFeeSettings> = {
  read(sent, place) {
    const read = lateFees.read(sent, place) ?? {};
    const { type_onetime_type = null, type_daily_type = null } = read;
    const [type_onetime, type_daily] = [!!read.type_onetime, !!read.type_daily];
    const miss = (key: string) => void (place.errors[`${place.path}.${key}`] ??= 'Required field');
    if (type_onetime && !type_onetime_type) miss('type_onetime_type');
    else if (type_onetime && !read[`type_onetime_amount_${type_onetime_type!}`]) miss(`type_onetime_amount_${type_onetime_type!}`);
    if (type_daily && !type_daily_type) miss('type_daily_type');
    else if (type_daily && !read[`type_daily_amount_${type_daily_type!}`]) miss(`type_daily_amount_${type_daily_type!}`);
    if (type_daily && !read.type_daily_limit_amount) miss('type_daily_limit_amount');
    return {
      type_onetime,
      type_onetime_type: type_onetime ? type_onetime_type : null,
      ...(type_onetime && { [`type_onetime_amount_${type_onetime_type}`]: read[`type_onetime_amount_${type_onetime_type!}`] }),
      type_daily,
      type_daily_type: type_daily ? type_daily_type : null,
      ...(type_daily && {
        [`type_daily_amount_${type_daily_type}`]: read[`type_daily_amount_${type_daily_type!}`],
        type_daily_limit_amount: read.type_daily_limit_amount,
      }),
    };
  },
};

const fee = partOf({ activate: yesNo, amount: maybe(number(0, 1_000_000_000)), amount_type: maybe(choice(Object.values(FeeBasis))) });

const managementFee: Kind<LeaseManagementFee> = {
  read(sent, place) {
    const read = fee.read(sent, place);
    if (!read?.activate) return { activate: false, amount: read?.amount ?? null, amount_type: read?.amount_type ?? null };
    const fault = (key: string, text: string) => void (place.errors[`${place.path}.${key}`] ??= text);
    if (!read.amount_type) fault('amount_type', 'Required field');
    if (read.amount == null) fault('amount', 'Required field');
    else if (read.amount_type === FeeBasis.Rent && (read.amount < 1 || read.amount > 100))
      fault('amount', 'Must be a number from 1 to 100.');
    else if (read.amount_type === FeeBasis.Flat && !isMoney(read.amount)) fault('amount', 'Must be an amount without fractions of a cent.');
    return read;
  },
};

/** Older hosts write an empty map as a list. */
const payers: Kind<UtilityPayers> = {
  read: (sent, place) =>
    Array.isArray(sent) && !sent.length ? {} : recordOf(choice([PartySide.Landlord, PartySide.Tenant, 'null'])).read(sent, place),
};

export const notificationFields = {
  lease_type: terms.lease_type,
  late_fee_settings: maybe(lateFeeSettings),
  late_fee_grace_period: maybe(whole(0, 28)),
  options_utilities_payers: maybe(payers),
  management_fee_settings: maybe(partOf({ from_first_rent: managementFee, from_going_rent: managementFee })),
  // Follows from the settings.
  management_fee_enabled: maybe(yesNo),
  step_info: steps,
};

const line = maybe(text(255));
const party = maybe(text(50));

/** Of a whole lease that a form sends, only these count. */
export const insuranceFields = {
  is_insurance_required: maybe(yesNo),
  insurance_details: maybe(
    partOf({
      isMobileHome: maybe(yesNo),
      dwellingType: maybe(choice(Object.values(DwellingType))),
      constructionTypeMasonry: maybe(yesNo),
      lossPayee: maybe(partOf({ name: party, address1: party, address2: line, city: line, state: line, zip: line, country: line })),
    }),
  ),
  can_update_property: maybe(yesNo),
  step_info: steps,
};

import { sum } from '@app/core/model/money';
import { PartySide } from '@app/core/model/party-side';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { AutofillElement as Fill } from '@app/features/documents/template/api/autofill-element';
import { equipmentCategoryName } from '@app/features/equipment/api/equipment-category-labels';
import { InspectionType } from '@app/features/inspections/api/inspection-terms';
import { FeeOnetimeType, LateFeeHelper } from '@app/features/leases/api/late-fee';
import { leaseTypeI18n } from '@app/features/leases/api/lease-labels';
import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import { professionalGeneralProviderI18n } from '@app/features/professional-categories/api/general-provider-labels';
import { BathroomLabels, BedroomLabels, ParkingTypeLabels, UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import { DateFormat } from '@app/ui/services/dates/date-formats.options';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import type { Work } from '../../core/work';
import { dayOf } from '../../core/time';
import { type User, todayOf, userTable } from '../../core/user';
import { users } from '../accounts/users';
import { accounts, isRent } from '../accounting/accounts';
import { figuresOf } from '../accounting/figures';
import { isForSecurity } from '../accounting/held';
import { recurringTable, transactionTable } from '../accounting/rows';
import { isOwed } from '../accounting/statistics';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { phoneText } from '../contacts/phone-text';
import { equipment } from '../equipment/equipment';
import { inspectionItems } from '../inspections/inspections';
import { chargeTable, isCalledOff } from '../leases/charges';
import { type LeaseRow, withRenewed } from '../leases/leases';
import { nextDateOf } from '../leases/posting';
import { tenantsOf } from '../leases/tenants';
import { homeRecords } from '../properties/home-records';
import { ownerships } from '../properties/ownership';
import { type PropertyRow, type UnitRow, fullAddress, properties, units } from '../properties/properties';

/** By the field's key. What isn't known is missing, and becomes a line to write on. */
export type TemplateValues = Partial<Record<Fill, string>>;

export type Text = string | number | null | undefined | false;

export const joined = (texts: readonly Text[], by = ', '): string => [...new Set(texts.filter(Boolean))].join(by);

export const addressOf = ({
  address1,
  address2,
  city,
  state,
  zip,
}: Partial<Record<'address1' | 'address2' | 'city' | 'state' | 'zip', string | null>>): Text =>
  address1 && joined([address1, address2, city, joined([state, zip], ' ')]);

const count = (value: Text): Text => (value === 0 ? '0' : value);

/** As the account writes them. */
export function formatsFor({ date_format_to_string }: Pick<User, 'date_format_to_string'>, currency: string): Formats {
  const day = (date: string | null | undefined): Text => {
    if (!date) return null;
    const [year, month, dayOfMonth] = date.split('-');
    return date_format_to_string === DateFormat.DD_MM_YYYY ? `${dayOfMonth}/${month}/${year}` : `${month}/${dayOfMonth}/${year}`;
  };
  const money = (value: number): string => value.toLocaleString('en-US', { style: 'currency', currency, currencyDisplay: 'narrowSymbol' });
  return { day, money, amount: (value) => value && money(value) };
}

/** What the fields of a document say for a lease today. A notice names the tenant who gets it, an agreement all of them. */
export function templateValues(work: Pick<Work, 'store' | 'time'>, lease: LeaseRow, tenantId?: number): TemplateValues {
  const { store } = work;
  const landlord = store.find(userTable, lease.accountId)!;
  const property = store.find(properties, lease.property_id)!;
  const unit = store.find(units, lease.unit_id)!;
  const today = todayOf(lease.accountId, work);
  const tenants = tenantsOf(lease, store)
    .filter((id) => !tenantId || id === tenantId)
    .flatMap((id) => store.find(clients, id) ?? []);
  const formats = formatsFor(landlord, property.currency);
  const { day } = formats;

  const values: Record<string, Text> = {
    ...ofTenants(tenants, lease),
    ...ofHome(property, unit),
    ...ofMoney(work, lease, tenants, formats),
    ...ofUtilities(work, lease),
    ...ofPeople(work, lease),
    [Fill.LeaseNumber]: lease.name,
    [Fill.LeaseType]: leaseTypeI18n[lease.lease_type],
    [Fill.LeaseStartDate]: day(lease.rent_from),
    [Fill.LeaseEndDate]: day(lease.move_out_date ?? lease.rent_to),
    [Fill.ListOfEquipment]: joined(
      store
        .by(equipment, 'property_id', property.id)
        .filter(({ unit_id }) => !unit_id || unit_id === unit.id)
        .map(({ make, category_id }) => `${make} ${equipmentCategoryName(category_id)}`),
    ),
    [Fill.MoveInInspectionDate]: day(inspectedOn(work, lease, InspectionType.In)),
    [Fill.MoveOutInspectionDate]: day(inspectedOn(work, lease, InspectionType.Out)),
    [Fill.TodayDate]: day(today),
  };
  return Object.fromEntries(Object.entries(values).flatMap(([key, value]) => (value ? [[key, String(value)]] : [])));
}

function ofTenants(tenants: readonly ClientRow[], lease: LeaseRow): Record<string, Text> {
  const vehicles = tenants.flatMap((tenant) => tenant.vehicles ?? []);
  const helpers = tenants.flatMap((tenant) => tenant.emergency_contacts ?? []);
  return {
    [Fill.TenantFullName]: joined(tenants.map(nameOf)),
    [Fill.TenantEmail]: joined(tenants.map(({ email }) => email)),
    [Fill.TenantPhone]: joined(tenants.map(({ phone }) => phoneText(phone))),
    [Fill.TenantForwardingAddress]: joined(tenants.map(addressOf), '; '),
    [Fill.TenantDependants]: joined(lease.additional_occupants.map(({ firstName, lastName }) => `${firstName} ${lastName}`)),
    [Fill.TenantEmergencyContactName]: joined(helpers.map(({ name }) => name)),
    [Fill.TenantEmergencyContactEmail]: joined(helpers.map(({ email }) => email)),
    [Fill.TenantEmergencyContactPhone]: joined(helpers.map(({ phone }) => phoneText(phone))),
    [Fill.VehicleMake]: joined(vehicles.map(({ make }) => make)),
    [Fill.VehicleModel]: joined(vehicles.map(({ model }) => model)),
    [Fill.VehicleYear]: joined(vehicles.map(({ year }) => year)),
    [Fill.VehicleLicensePlate]: joined(vehicles.map(({ license }) => license)),
  };
}

function ofHome(property: PropertyRow, unit: UnitRow): Record<string, Text> {
  const beds = unit.bedrooms && BedroomLabels[unit.bedrooms];
  const baths = unit.bathrooms && BathroomLabels[unit.bathrooms];
  return {
    [Fill.PropertyName]: property.name,
    [Fill.PropertyAddress]: fullAddress(property),
    [Fill.PropertyCounty]: property.county,
    [Fill.PropertyState]: property.state,
    [Fill.UnitNumber]: unit.name,
    [Fill.UnitType]: UnitTypeLabels[unit.type],
    [Fill.UnitBeds]: beds,
    [Fill.UnitBaths]: baths,
    [Fill.UnitBedsAndBaths]: joined([beds, baths], ' / '),
    [Fill.UnitParkingType]: unit.parking_type && ParkingTypeLabels[unit.parking_type],
  };
}

interface Formats {
  readonly day: (date: string | null | undefined) => Text;
  /** Nothing is a sum, too. */
  readonly money: (value: number) => string;
  /** Nothing stays a line to write on. */
  readonly amount: (value: number | null | undefined) => Text;
}

function ofMoney(
  work: Pick<Work, 'store' | 'time'>,
  lease: LeaseRow,
  tenants: readonly ClientRow[],
  { day, money, amount }: Formats,
): Record<string, Text> {
  const { store } = work;
  const recurring = store.by(recurringTable, 'lease_id', lease.id).filter(({ ended_on }) => !ended_on);
  const rents = recurring.filter(({ is_rent }) => is_rent);
  const [rent] = rents;
  const next = rent && nextDateOf(rent, lease);
  const once = store.by(chargeTable, 'lease_id', lease.id).filter((charge) => !isCalledOff(charge, store));
  const deposits = once.filter(({ is_deposit }) => is_deposit);
  const sumOf = (charges: readonly { readonly amount: number }[]) => sum(charges.map((charge) => charge.amount));
  const total = (charges: Parameters<typeof sumOf>[0]) => amount(sumOf(charges));
  const accountOf = ({ account_id, account_sub_id }: { account_id: number; account_sub_id?: number | null }) =>
    account_sub_id ?? account_id;
  const named = (name: RegExp) => (charge: Parameters<typeof accountOf>[0]) =>
    name.test(store.find(accounts, accountOf(charge))?.name ?? '');

  // What a roommate or the owner has to pay is no debt of theirs.
  const open = withRenewed(lease, store)
    .flatMap(({ id }) => store.by(transactionTable, 'lease_id', id))
    .filter((invoice) => isOwed(invoice) && tenants.some(({ id }) => invoice.client_ids.includes(id)))
    .map((invoice) => ({ ...invoice, amount: figuresOf(invoice, store).balance }))
    .filter((invoice) => invoice.amount > 0);
  const today = todayOf(lease.accountId, work);
  const posted = rent && open.find(({ date, recurring_id }) => recurring_id === rent.id && date >= today);
  const { late_fee_settings: fees, late_fee_grace_period: grace } = lease;
  const isOnetime = LateFeeHelper.isOnetimeActive(fees);
  const isDaily = LateFeeHelper.isDailyActive(fees);
  const isFixed = fees?.type_onetime_type === FeeOnetimeType.Fixed;
  const percent = fees?.type_onetime_amount_recurring ?? fees?.type_onetime_amount_outstanding;
  return {
    [Fill.RentAmount]: total(rents),
    [Fill.RentFrequency]: rent && recurrenceFrequencyLabels[rent.period],
    [Fill.RentDueDate]: day(posted?.date ?? next),
    [Fill.NextRentPublishDate]: day(next),
    [Fill.ProratedRent]: total(once.filter((charge) => accountOf(charge) === TransactionAccount.IncomeProratedRent)),
    [Fill.DepositAmount]: total(deposits),
    [Fill.SecurityDeposit]: total(deposits.filter((charge) => isForSecurity(accountOf(charge), store))),
    [Fill.PetDeposit]: total(deposits.filter((charge) => accountOf(charge) === TransactionAccount.LiabilityPetDeposit)),
    [Fill.HoldingDeposit]: total(deposits.filter(named(/holding/i))),
    [Fill.PetFee]: total(once.filter((charge) => !charge.is_deposit && named(/\bpet/i)(charge))),
    [Fill.PetRent]: total(recurring.filter((charge) => !charge.is_rent && named(/\bpet/i)(charge))),
    [Fill.OutstandingBalance]: money(sumOf(open)),
    [Fill.OutstandingRent]: money(sumOf(open.filter((invoice) => isRent(invoice, store)))),
    [Fill.GracePeriodNumberOfDays]: (isOnetime || isDaily) && count(grace ?? 0),
    [Fill.OneTimeLateFee]: isOnetime && (isFixed ? amount(fees?.type_onetime_amount_fixed) : `${percent}%`),
    [Fill.LeaseFixedAmountOfLatefee]: isOnetime && isFixed && amount(fees?.type_onetime_amount_fixed),
    [Fill.LeasePercentageOfLatefeeCharge]: isOnetime && !isFixed && `${percent}%`,
    [Fill.DailyRentLateFee]:
      isDaily && (fees?.type_daily_amount_fixed ? amount(fees.type_daily_amount_fixed) : `${fees?.type_daily_amount_outstanding}%`),
    [Fill.DailyRentLateFeeMaximumBalance]: isDaily && amount(fees?.type_daily_limit_amount),
  };
}

function ofUtilities({ store }: Pick<Work, 'store'>, { property_id, options_utilities_payers: payers }: LeaseRow): Record<string, Text> {
  const paidBy = (side: PartySide) =>
    joined(
      Object.entries(payers).map(
        ([utility, payer]) => payer === side && professionalGeneralProviderI18n[Number(utility) as ProfessionalGeneralProvider],
      ),
    );
  const records = store.by(homeRecords, 'property_id', property_id).filter(({ kind }) => kind === 'providers');
  const provider = (utility: ProfessionalGeneralProvider) => {
    const found = records.find(({ values }) => values['utility_category_id'] === utility);
    const professional = store.find(clients, found?.values['professional'] as number | undefined);
    return professional && nameOf(professional);
  };
  return {
    [Fill.TenantsUtilities]: paidBy(PartySide.Tenant),
    [Fill.LandlordsUtilities]: paidBy(PartySide.Landlord),
    [Fill.ElectricityProvider]: provider(ProfessionalGeneralProvider.ElectricalServices),
    [Fill.GasProvider]: provider(ProfessionalGeneralProvider.GasServices),
    [Fill.InternetProvider]: provider(ProfessionalGeneralProvider.Internet),
  };
}

function ofPeople({ store }: Pick<Work, 'store'>, { accountId, property_id }: LeaseRow): Record<string, Text> {
  const landlord = store.find(users, accountId)!;
  const owners = (store.by(ownerships, 'property_id', property_id)[0]?.owners ?? []).flatMap(
    ({ owner_id }) => store.find(clients, owner_id) ?? [],
  );
  return {
    [Fill.LandlordFullName]: nameOf(landlord),
    [Fill.LandlordAddress]: addressOf(landlord),
    [Fill.LandlordEmail]: landlord.email,
    [Fill.LandlordPhoneNumber]: phoneText(landlord.phone),
    [Fill.OwnerFullName]: joined(owners.map(nameOf)),
    [Fill.OwnerEmail]: joined(owners.map(({ email }) => email)),
    [Fill.OwnerPhone]: joined(owners.map(({ phone }) => phoneText(phone))),
  };
}

/** The last one of its kind that is signed. */
function inspectedOn({ store }: Pick<Work, 'store'>, { accountId, id }: LeaseRow, kind: InspectionType): string | undefined {
  const signed = store.by(inspectionItems, 'lease_id', id).filter(({ type, signed_at }) => type === kind && signed_at);
  const last = signed.at(-1)?.signed_at;
  return last ? dayOf(store.find(userTable, accountId)!.time_zone, last) : undefined;
}

/*
 * Sells rent reports for single units: it lists the homes a user can choose from, draws the PDF
 * when one is ordered, and gives out its address once it is paid. An order stores the file and an
 * unpaid report row and answers with the row's id alone. The sale looks that row up, and its
 * delivery marks it paid and files the PDF with the property, the unit or the report. Listing and
 * ordering share one choice of units, so what isn't offered can't be ordered.
 */
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportType } from '@app/features/reports/api/report-type';
import type { RentabilityHome, RentabilityReport } from '@app/features/reports/api/rentability';
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { Currency } from '@app/ui/services/currency/currency.options';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { whole } from '../../core/fields';
import type { Row } from '../../core/store';
import { rentrange } from '../configuration/configuration';
import { placeOf } from '../files/row-files';
import { addFile, files, tellFile } from '../files/stored-files';
import { soldProduct } from '../payments/products.part';
import { belongsToUser } from '../properties/ownership';
import { type PropertyRow, type UnitRow, fullAddress, properties, units } from '../properties/properties';
import { drawReport } from '../reports/report-pdf';
import { headOf } from '../reports/report-text';
import { rentsOf } from './rents';

export interface ReportRow extends Row {
  readonly accountId: number;
  readonly property_id: number;
  readonly unit_id: number;
  /** Nobody has its address before it is paid. */
  readonly file_id: number;
  /**
   * False from the order until delivery. It decides whether tell gives out the address and whether
   * the report can still be sold.
   */
  readonly is_paid: boolean;
}

interface ReportRecord {
  type: 'rentrange_report';
  section: 'reports';
  attributes: { is_paid: boolean };
}

/** Bought ones. Owners, who have no units of their own, keep the file here. */
export const rentabilityReports = resource<ReportRow, ReportRecord>({
  type: 'rentrange_report',
  section: 'reports',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { property_id: true, unit_id: true, file_id: true },
});

const isOwner = ({ me }: Call): boolean => UserRoleHelper.isOwnerRole(me.role);

/** Units of the kinds for which there are rents, in homes that are the user's business. */
function unitsFor(call: Call): readonly UnitRow[] {
  const { me, store } = call;
  // An owner's units are found by going through all units and keeping those whose property belongs
  // to the user. Other roles get the rows that the call lets them see.
  const found = isOwner(call) ? store.all(units).filter(({ property_id }) => belongsToUser(property_id, me.id, store)) : call.rows(units);
  return found.filter(
    ({ property_id, type }) => rentrange.allowed_units_types.includes(type) && !store.find(properties, property_id)?.archived_at,
  );
}

function listHomes(call: Call): RentabilityHome[] {
  const homes = new Map<number, RentabilityHome>();
  for (const { id, name, property_id } of unitsFor(call)) {
    // The first unit of a property makes its home and later ones are pushed onto the same list, so
    // units 4 and 5 of property 7 give one home with two entries.
    const home = homes.get(property_id) ?? { key: property_id, value: call.store.find(properties, property_id)!.name, units: [] };
    home.units.push({ key: id, value: name });
    homes.set(property_id, home);
  }
  return [...homes.values()].sort((one, other) => one.value.localeCompare(other.value));
}

/**
 * Draws one table with a row for each number of bedrooms. The four columns must keep the order of
 * the label and the three amounts from rentsOf: a studio apartment gives Studio, 1015, 1180 and
 * 1380, from a rent of 1180 times 0.86, 1 and 1.17, rounded to fives.
 */
const draw = (call: Call, property: PropertyRow, unit: UnitRow): Promise<Buffer> => {
  const home = PropertyHelper.getName(property, unit.name);
  const about = { Home: home, Address: fullAddress(property), Kind: UnitTypeLabels[unit.type] };
  const told = { 'About the figures': 'These rents are samples. They are no market data, and no advice.' };
  const money = (title: string) => ({ title, kind: 'money' as const });
  return drawReport({
    title: reportTypeI18n[ReportType.PropertyMarket],
    ...headOf(call, { ...about, ...told }),
    columns: [{ title: 'Bedrooms' }, money('Low rent'), money('Median rent'), money('High rent')],
    tables: [{ currency: Currency.USA, rows: rentsOf(unit.type).map(({ amounts, bedrooms }) => [bedrooms, ...amounts]) }],
  });
};

async function order(call: Call): Promise<{ id: number }> {
  const { property_id, unit_id } = call.body({ property_id: whole(1, Infinity), unit_id: whole(1, Infinity) });
  const unit = unitsFor(call).find(({ id }) => id === unit_id);
  // One test covers two cases: a unit that isn't offered is undefined here and differs from any
  // property id, and an offered unit may belong to another property than the one sent.
  if (unit?.property_id !== property_id) throw invalid({ unit_id: 'There is no report for this unit.' });
  const name = `${reportTypeI18n[ReportType.PropertyMarket]}.pdf`;
  // The PDF is drawn before anything is stored, so a failed drawing leaves neither a file nor a
  // report behind.
  const content = await draw(call, call.store.find(properties, property_id)!, unit);
  const { accountId } = call.me;
  // The file gets no owner or place yet; keep sets them after payment. It is added before the
  // report because the report needs its id.
  const file = addFile(call, content, { accountId, type: FileOther.UnitFile, name, ext: 'pdf', media: 'application/pdf' });
  return { id: call.store.add(rentabilityReports, { accountId, property_id, unit_id, file_id: file.id, is_paid: false }).id };
}

/** With the unit, or with the property that has only one. */
function keep(call: Call, { id, file_id, property_id, unit_id }: ReportRow): void {
  // For unit 12 in property 7, the file goes to property 7 if that is a single home and to unit 12
  // otherwise. An owner's file goes to the report itself, whatever the property is.
  const isSingle = call.store.find(properties, property_id)?.type === PropertyType.Single;
  const holder = isOwner(call)
    ? { type: rentabilityReports.type, id }
    : isSingle
      ? { type: properties.type, id: property_id }
      : { type: units.type, id: unit_id };
  const place = placeOf(holder.type, holder.id, 'files');
  // The number of files already in the place is the next free position at its end: with three
  // there, this one gets 3.
  call.store.change(files, file_id, { owner: holder, place, position: call.store.by(files, 'place', place).length });
}

/**
 * The item sold is the report whose id order returned. Its file must still exist, and a paid
 * report is refused, so it isn't charged twice.
 */
export const soldRentability = soldProduct(PaymentProduct.Rentrange, (call, itemId) => {
  const report = call.seen(rentabilityReports, itemId);
  if (!report || !call.store.find(files, report.file_id)) throw notFound();
  if (report.is_paid) throw invalid({}, 'This report is paid already.');
  return {
    price: rentrange.price,
    tax: 8.25,
    // Nothing changes until deliver is called. The row is marked paid first, and keep works with
    // the changed row.
    deliver: () => keep(call, call.store.change(rentabilityReports, report.id, { is_paid: true })),
  };
});

function tell(call: Call): RentabilityReport {
  const { file_id, is_paid, property_id, unit_id } = call.row(rentabilityReports);
  const file = call.store.find(files, file_id);
  const property = call.store.find(properties, property_id);
  // An unpaid report is answered like one that doesn't exist, so its address isn't told early.
  if (!is_paid || !file || !property) throw notFound();
  const isSingleUnit = property.type === PropertyType.Single;
  // A single home goes by its property alone, so no unit name is passed for it.
  const name = PropertyHelper.getName(property, isSingleUnit ? undefined : call.store.find(units, unit_id)?.name);
  return { pdfUrl: tellFile(call, file, call.origin).file_url, isSingleUnit, name, unit: { id: unit_id, property_id } };
}

export const rentabilityRoutes = routes((api) => {
  // All three routes share this rule, so ordering a report asks for the same right as viewing one.
  const access = { section: 'reports', action: 'view', roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Owner] } as const;
  api.get('/rentrange/homes', access, listHomes);
  api.post('/rentrange/reports', access, order);
  api.get('/rentrange/reports/:id', access, tell);
});

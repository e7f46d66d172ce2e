/*
 * Serves a loan calculator and a depreciation calculator, each with three routes: records to fill
 * the form with, the calculated schedule, and its export to a file. Parameters pass the same field
 * checks whether they come from the address or from a request body. An export hands only the
 * checked input to startReport; the report kinds calculate the schedule from it again with the
 * same functions as the screen.
 */
import { ExportFileType } from '@app/core/model/export-file-type';
import { ExportableType } from '@app/features/exports/api/export-record';
import type { Loan, Purchase } from '@app/features/properties/api/home-records';
import { type AmortizationData, type AmortizationParameters, amortizationTracker } from '@app/features/reports/api/amortization';
import { type DepreciationData, type DepreciationParameters, depreciationTracker } from '@app/features/reports/api/depreciation';
import { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, date, type Fields, type Kind, maybe, number, receive, recordOf, type Sent, text, whole } from '../../core/fields';
import { recordsOf } from '../properties/home-records';
import { properties } from '../properties/properties';
import { amortize } from './amortization';
import { depreciate } from './depreciation';
import { startReport } from './report-files';
import { reportInfo, section } from './report-kinds';
import { reportKind } from './report.part';
import { type Pictured, trackerFile } from './tracker-file';

const MOST = 1_000_000_000;

/**
 * Amount and rate begin at 0.1, so a loan of nothing or without interest is refused before
 * amortize sees it.
 */
const amortizationFields = { term: number(1, 88), total_amount: number(0.1, MOST), start_date: date, rate: number(0.1, 100) };
/**
 * These limits look at one field at a time; that the land fits into the price is checked in
 * withoutLand.
 */
const depreciationFields = {
  price: number(0.1, MOST),
  depreciable_years_remaining: number(0.1, 100),
  date,
  land_value: maybe(number(0, MOST)),
  end_of_fiscal_year: choice([12]),
};
/** As a browser draws it. Any other text would be taken for a file of this machine. */
const picture: Kind<string> = {
  read(sent, place) {
    const address = text(2_000_000).read(sent, place);
    // The error is noted and not thrown, so that other fields can be reported along with it, and
    // the address is returned either way. The pattern is anchored at both ends: nothing may stand
    // before or after the picture's data.
    if (!/^data:image\/jpeg;base64,[\w+/]+=*$/.test(address)) place.errors[place.path] = 'Must be a picture.';
    return address;
  },
};
/**
 * Pictures travel inside the body, up to 2,000,000 characters each, which is what the 5 megabytes
 * of the export routes leave room for.
 */
const exportFields = {
  type: choice(Object.values(ExportFileType)),
  property_id: maybe(whole(1, Infinity)),
  charts: recordOf(picture),
};

/**
 * `wanted` is passed on twice because it holds both the input of the calculation and the property
 * and pictures. The figures are worked out here, so none are taken from the request.
 */
export const amortizationReport = reportKind(ReportType.Amortization, (wanted: AmortizationParameters & Pictured, call) =>
  trackerFile(call, amortizationTracker, amortize(wanted), wanted, ({ day, money }) => ({
    'Loan amount': money(wanted.total_amount),
    'Annual interest': `${wanted.rate}%`,
    'Loan period': `${wanted.term} ${wanted.term === 1 ? 'year' : 'years'} from ${day(wanted.start_date)}`,
  })),
);

/**
 * The summary depends on today, so the same input can give other figures in a file made in another
 * year. A missing land value is printed as 0.
 */
export const depreciationReport = reportKind(ReportType.Depreciation, (wanted: DepreciationParameters & Pictured, call) =>
  trackerFile(call, depreciationTracker, depreciate(wanted, call.today), wanted, ({ day, money }) => ({
    'Purchase price': money(wanted.price),
    'Land value': money(wanted.land_value ?? 0),
    'Depreciable years': `${wanted.depreciable_years_remaining} from ${day(wanted.date)}`,
  })),
);

/** Of the parameters of the address, those that are calculated with. */
const parametersIn = <F extends Fields>(call: Call, fields: F): Sent<F> =>
  receive(
    call,
    fields,
    Object.fromEntries(Object.keys(fields).flatMap((key) => (call.query[key] === undefined ? [] : [[key, call.query[key]]]))),
  );

function withoutLand({ land_value = null, ...sent }: Sent<typeof depreciationFields>): DepreciationParameters {
  // A missing value and 0 need no check, since the price is at least 0.1. Land worth exactly the
  // price passes; for a price of 100,000 the first value refused is above that.
  if (land_value && land_value > sent.price) throw invalid({ land_value: 'The land can’t be worth more than the price.' });
  return { ...sent, land_value };
}

/** What a tracker can be filled with: records of the chosen property. */
function dataOf<Options extends object>(call: Call, type: ReportType, read: (records: <Item>(kind: string) => Item[]) => Options) {
  // A missing property_id becomes 0. If no property is found, `read` gets empty lists for every
  // kind, so the callbacks below need no check of their own.
  const property = call.seen(properties, Number(call.query['property_id'] ?? 0));
  return {
    report: reportInfo(call, type),
    filters: { property_id: property?.id ?? null },
    options: {
      property: property ? { id: property.id, name: property.name, currency: property.currency } : null,
      ...read((kind) => (property ? recordsOf(call, { property_id: property.id }, kind) : [])),
    },
  };
}

export const trackerRoutes = routes((api) => {
  api.get('/landlord/reports/amortization', { section }, (call): AmortizationData => {
    // The loan is looked up only among those of the chosen property, so an id from elsewhere gives
    // null.
    const loanId = Number(call.query['loan_id'] ?? 0);
    return dataOf(call, ReportType.Amortization, (records) => {
      const loans = records<Loan>('loans');
      return { loans: loans.map(({ id, title }) => ({ key: id, value: title })), loan: loans.find(({ id }) => id === loanId) ?? null };
    });
  });
  api.get('/landlord/reports/depreciation', { section }, (call): DepreciationData =>
    dataOf(call, ReportType.Depreciation, (records) => ({ purchase: records<Purchase>('purchase')[0] ?? null })),
  );

  api.get('/landlord/reports/amortization/calculate', { section }, (call) => amortize(parametersIn(call, amortizationFields)));
  api.get('/landlord/reports/depreciation/calculate', { section }, (call) =>
    depreciate(withoutLand(parametersIn(call, depreciationFields)), call.today),
  );

  // Whoever may look at a report may take it along.
  const access = { section, action: 'view', megabytes: 5 } as const;
  const exportable_type = ExportableType.UserExport;
  api.post('/landlord/reports/amortization/export', access, (call) => {
    // In the body `type` is the kind of file. It is renamed because startReport uses `type` for
    // the kind of report.
    const { type: ext, ...asked } = call.body({ ...amortizationFields, ...exportFields });
    return startReport(call, { type: ReportType.Amortization, ext, exportable_type, asked });
  });
  api.post('/landlord/reports/depreciation/export', access, (call) => {
    const { charts, property_id, type: ext, ...sent } = call.body({ ...depreciationFields, ...exportFields });
    // withoutLand takes only the fields of the calculation, hence the split. It throws before
    // startReport is called, so a refused request starts no export.
    return startReport(call, { type: ReportType.Depreciation, ext, exportable_type, asked: { ...withoutLand(sent), charts, property_id } });
  });
});

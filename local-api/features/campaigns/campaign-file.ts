/*
 * Writes the template for a campaign's contacts and reads the filled sheet back. Both ends use the
 * same titles, so a change there alters the template and what is accepted. readCampaign refuses
 * the whole file if it is too long, lacks a needed column or has no usable row; otherwise it
 * returns the good rows and a second sheet with the refused ones and their faults.
 */
import { CacToolConfig } from '@app/back-office/campaigns/campaign';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import { invalid } from '../../core/errors';
import { maybe, type Sent, text } from '../../core/fields';
import { type Cell, readSheetBeside, writeSheet } from '../../core/spreadsheet';
import { email, judged, phone } from '../contacts/contact-fields';
import { type FileRow, addFile } from '../files/stored-files';
import { faultsOf } from '../imports/import-rows';
import type { ContactRow } from './campaigns';

/**
 * The asterisk does more than inform the reader: a column whose title ends with it must be in the
 * file.
 */
const titles = { name: 'Landlord*', email: 'Email*', phone: 'Phone', address: 'Address of the home*', rent: 'Rent' };
type Column = keyof typeof titles;

/**
 * Takes "$1,450.00" and "1450.5", but not "1.450", since at most two digits may follow the point.
 */
const rent = judged(20, 'Must be an amount.', (value) => /^\$?\d[\d,]*(\.\d{1,2})?$/.test(value));
const fields = { name: text(120), email: email(254), phone: maybe(phone), address: text(255), rent: maybe(rent) };

const media = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

const keep = (call: Call, name: string, rows: readonly (readonly Cell[])[]): FileRow =>
  addFile(call, writeSheet(rows, 'xlsx'), { accountId: call.me.accountId, type: 0, name, ext: 'xlsx', media });

export const templateFile = (call: Call): FileRow =>
  keep(call, 'campaign.xlsx', [
    Object.values(titles),
    ['Nora Lind', 'nora.lind@example.com', '+1 212 555 0177', '18 Linden Street, Albany, NY 12207', { amount: 1450 }],
  ]);

/**
 * Lets "Landlord*", "landlord" and " Landlord " match one another.
 */
const plain = (title: string | null): string => (title ?? '').replace('*', '').trim().toLowerCase();

export interface ReadCampaign {
  contacts: Omit<ContactRow, 'campaign_id' | 'id'>[];
  /** The rows that can't be used, and why. */
  errors?: FileRow;
}

export async function readCampaign(call: Call, file: FileRow): Promise<ReadCampaign> {
  const content = readContent(call, file.content);
  const most = CacToolConfig.MAX_RECORDS;
  // Asks for more than the permitted number, to have room for the heading and at least one excess
  // line; otherwise the check below could not notice a file that is too long.
  const { rows } = await readSheetBeside(content ?? new Uint8Array(), file.ext, most + 10);
  const [head = [], ...lines] = rows;
  if (lines.length > most) throw invalid({ file: `The file has more than ${most} records.` });
  // Columns are found by title, so their order is free and unknown ones are ignored. A missing one
  // gets place -1, which later reads as null.
  const places = Object.entries(titles).map(
    ([key, title]) => [key as Column, head.findIndex((each) => plain(each) === plain(title))] as const,
  );
  const missing = places.filter(([key, place]) => place < 0 && titles[key].endsWith('*')).map(([key]) => plain(titles[key]));
  if (missing.length) throw invalid({ file: `The file lacks these columns of the template: ${missing.join(', ')}.` });

  const contacts: ReadCampaign['contacts'] = [];
  const refused: (string | null)[][] = [];
  const known = new Set<string>();
  for (const line of lines) {
    const data = Object.fromEntries(places.map(([key, place]) => [key, line[place] ?? null])) as unknown as Sent<typeof fields>;
    const faults = Object.entries(faultsOf(call, { fields }, data)).map(([key, [fault]]) => `${plain(titles[key as Column])}: ${fault}`);
    const address = data.email?.toLowerCase();
    // The set holds accepted rows alone, in lower case: NORA@ after an accepted nora@ is refused,
    // while a repeat of a refused row may still pass.
    if (!faults.length && known.has(address)) faults.push('email: stands in a row above too');
    if (faults.length) refused.push([...line, faults.join('; ')]);
    else {
      known.add(address);
      // "$1,450" loses its sign and comma and becomes 1450.
      contacts.push({ ...data, phone: data.phone ?? null, rent: data.rent ? Number(data.rent.replace(/[$,]/g, '')) : null });
    }
  }
  // Stands before the sheet of errors is written, so a file refused as a whole leaves none behind.
  if (!contacts.length) throw invalid({ file: 'No row of this file can be used: each needs a landlord, an email and an address.' });
  return { contacts, errors: refused.length ? keep(call, 'errors.xlsx', [[...head, 'What is wrong'], ...refused]) : undefined };
}

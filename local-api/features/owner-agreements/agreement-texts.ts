/*
 * Offers the templates an account may use for owner agreements, fills one with the values of an
 * agreement, checks the texts that come back and draws a preview. Every lookup of a template goes
 * through the same offered list, so one outside it is treated as missing. Fields are filled when a
 * template is fetched; readTexts and the preview then take the text as it was sent, without
 * filling it again.
 */
import { OwnerAgreementConfig } from '@app/features/agreements/api/owner-agreement-record';
import { AutofillElement as Fill } from '@app/features/documents/template/api/autofill-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { list, maybe, record, type Sent, text, whole } from '../../core/fields';
import { dayOf } from '../../core/time';
import { users } from '../accounts/users';
import { type Text, addressOf, formatsFor, joined } from '../agreements/template-values';
import { nameOf } from '../contacts/name-of';
import { phoneText } from '../contacts/phone-text';
import { templates } from '../documents/documents';
import { documentGroups, systemFiles, templatesFor } from '../documents/library';
import { fillPartBeside } from '../documents/printed-text';
import { rowFiles } from '../files/row-files';
import type { FileRow } from '../files/stored-files';
import { tellPdf } from '../files/pdf-files';
import { fullAddress, properties } from '../properties/properties';
import { type AgreementRow, type AgreementText, agreements, ownersOf } from './owner-agreements';
import { printAgreement } from './agreement-paper';
import { AGREEMENTS, access } from './writing';

const MOST_CHARACTERS = 2_000_000;

/** What the fields of a text say for an agreement today. */
function valuesFor(agreement: AgreementRow, call: Call): Record<string, string> {
  const { store } = call;
  const manager = store.find(users, agreement.accountId)!;
  const owners = ownersOf(agreement, store);
  // A property that no longer exists is skipped, so its name and address are simply missing from
  // the joined texts.
  const homes = agreement.property.flatMap((id) => store.find(properties, id) ?? []);
  const { day, amount } = formatsFor(manager, agreement.currency);
  // Owners without an emergency contact are skipped, so this list can be shorter than that of the
  // owners.
  const helpers = owners.flatMap(({ emergency_contact }) => emergency_contact ?? []);
  const values: Partial<Record<Fill, Text>> = {
    [Fill.AgreementNumber]: agreement.number,
    [Fill.DateCreated]: day(dayOf(manager.time_zone, agreement.created_at)),
    [Fill.StartDate]: day(agreement.start_date),
    [Fill.EndDate]: day(agreement.end_date),
    [Fill.TodayDate]: day(call.today),
    [Fill.TerminationFees]: amount(agreement.termination_fees),
    [Fill.OwnerFullName]: joined(owners.map(nameOf)),
    [Fill.OwnerEmail]: joined(owners.map(({ email }) => email)),
    [Fill.OwnerPhone]: joined(owners.map(({ phone }) => phoneText(phone))),
    [Fill.OwnerAddress]: joined(owners.map(addressOf), '; '),
    [Fill.OwnerEmergencyContactName]: joined(helpers.map(({ name }) => name)),
    [Fill.OwnerEmergencyContactEmail]: joined(helpers.map(({ email }) => email)),
    [Fill.OwnerEmergencyContactPhone]: joined(helpers.map(({ phone }) => phoneText(phone))),
    [Fill.PmFullName]: nameOf(manager),
    [Fill.PmAddress]: addressOf(manager),
    [Fill.PmEmail]: manager.email,
    [Fill.PmPhoneNumber]: phoneText(manager.phone),
    [Fill.PropertyName]: joined(homes.map(({ name }) => name)),
    [Fill.PropertyAddress]: joined(homes.map(fullAddress), '; '),
    [Fill.PropertyCounty]: joined(homes.map(({ county }) => county)),
    [Fill.PropertyState]: joined(homes.map(({ state }) => state)),
  };
  // Fields with nothing to say are left out instead of standing there empty, and what remains is
  // turned into plain text.
  return Object.fromEntries(Object.entries(values).flatMap(([key, value]) => (value ? [[key, String(value)]] : [])));
}

/**
 * The common shape of an account's own templates and those of the library, so callers needn't know
 * where one came from.
 */
interface Template {
  readonly id: number;
  readonly name: string;
  readonly content: string;
  readonly can_review_files: boolean;
  readonly files: readonly FileRow[];
}

/** The account's own, and those of the library that are meant for it. */
function offered(call: Call): Template[] {
  const type = GroupType.AgreementOwner;
  // The rows of the account hold templates of several types, so they are narrowed to owner
  // agreements here.
  const own = call.rowsBy(templates, 'accountId', call.me.accountId).filter((row) => row.type === type);
  // The account's own come first, so find prefers them if an id occurs in both lists. A library
  // template takes its name from its group and its files from the system files.
  return [
    ...own.map((row) => ({ ...row, files: rowFiles(templates.type).find(call, row.id, 'files') })),
    ...templatesFor(call, type, undefined).map((row) => ({
      ...row,
      name: call.store.find(documentGroups, row.groupId)!.name,
      files: systemFiles.find(call, row.id, 'files'),
    })),
  ];
}

/**
 * Searching the offered list, not the table, keeps an id of another account or type from being
 * found.
 */
const find = (call: Call, id: number): Template | undefined => offered(call).find((template) => template.id === id);

/**
 * Both parts may be missing here, so that a row left empty reaches readTexts and gets a fault at
 * its own place.
 */
export const sentTexts = list(
  record({ text: maybe(text(MOST_CHARACTERS, 0)), template: maybe(whole(1, 1e9)) }),
  OwnerAgreementConfig.MAX_TEMPLATES,
);

/** What was sent, with what its templates bring along for the owners to read. A single empty row means that there is none. */
export function readTexts(call: Call, sent: Sent<{ of: typeof sentTexts }>['of']): { texts: AgreementText[]; files: FileRow[] } {
  const errors: Record<string, string> = {};
  // Spaces count as empty, and this holds for one row alone: two empty rows are both reported as
  // incomplete.
  const isNone = sent.length === 1 && !sent[0]!.template && !sent[0]!.text?.trim();
  // The index is that of the row as sent, so each fault points at the right row of the form.
  const found = (isNone ? [] : sent).flatMap(({ template: id, text: written }, index) => {
    const template = id ? find(call, id) : undefined;
    if (!template) errors[`agreements.${index}.template`] = id ? 'This template is no longer there.' : 'Required field';
    if (!written?.trim()) errors[`agreements.${index}.text`] = 'Required field';
    // An incomplete row is dropped just to keep the types simple; its fault has been noted and
    // ends the request below.
    return template && written ? [{ template, written }] : [];
  });
  // Thrown after all rows are read, so the sender sees every fault at once.
  if (Object.keys(errors).length) throw invalid(errors);
  // Review by the owners stays on only where the template brings files to read. The files of all
  // rows form one list, in which those of a template chosen twice appear twice.
  return {
    texts: found.map(({ template: { id, name, can_review_files, files }, written }) => ({
      text: written,
      template: id,
      name,
      can_review_files: can_review_files && files.length > 0,
    })),
    files: found.flatMap(({ template }) => template.files),
  };
}

export const agreementTexts = routes((api) => {
  api.get('/landlord/documents/filter', { section: 'templates' }, (call) => {
    // The path is a general one for document filters, but only this type is answered here.
    if (call.query['type'] !== GroupType.AgreementOwner) throw notFound();
    return { list: offered(call).map(({ id, name }) => ({ key: id, value: name })) };
  });
  // The id arrives as text. One that is no number becomes NaN, equals no id and ends as not found.
  api.get(`${AGREEMENTS}/:id/templates/:template`, access, async (call) => {
    const template = find(call, Number(call.asked.params['template']));
    if (!template) throw notFound();
    return { agreement: await fillPartBeside(template.content, valuesFor(call.row(agreements), call)) };
  });
  // The body limit is wider than usual because a text may run to two million characters.
  api.post(`${AGREEMENTS}/:id/preview`, { ...access, action: 'view', megabytes: 8 }, async (call) => {
    const agreement = call.row(agreements);
    const sent = call.body({ agreement: text(MOST_CHARACTERS), agreement_id: maybe(whole(1, 1e9)) });
    // The template only lends its name to the file, so a missing or unknown one falls back to
    // "Agreement" and the preview still works.
    const name = (sent.agreement_id && find(call, sent.agreement_id)?.name) || 'Agreement';
    // The text stands in for all texts of the agreement. Ids sent for templates start at 1, so 0
    // means none.
    const texts = [{ text: sent.agreement, template: 0, name, can_review_files: false }];
    // The texts go into a copy, so the stored agreement keeps its own. Without the flag for
    // signing, the paper shows lines for a pen.
    return { file_url: tellPdf(call, name, await printAgreement(call, { ...agreement, templates: texts })) };
  });
});

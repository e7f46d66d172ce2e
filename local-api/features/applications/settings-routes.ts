/*
 * Serves a landlord's settings for applications and the questions put to applicants. Both belong
 * to the account, so everybody in the team works on the same ones. Settings need no row until the
 * first write: `ownSettings` fills in the usual values, and `keep` turns them into a stored row.
 * Questions are rows from the start and carry a position, which `addQuestion` gives out and
 * `arrange` rewrites.
 */
import { QUESTIONS_MAX_AMOUNT, QUESTION_MAX_LENGTH } from '@app/features/applications/api/application-question';
import { AGREEMENT_MAX, APPLICATION_FEE_MIN } from '@app/features/applications/api/application-settings';
import {
  type ApplicationCustomization,
  type CustomizedSection,
  applicationFields,
  canBeHidden,
  customizedSections,
  recordLimits,
} from '@app/features/applications/api/customization';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { itemDocument, wholeListDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, money, nullable, optional, record, richText, text, whole, yesNo } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import { filesSent } from '../files/row-files';
import {
  type ApplicationSettingsRow,
  applicationQuestions,
  applicationSettings,
  defaultCustomization,
  questionsOf,
  settingsFiles,
  usualSettings,
} from './settings';

/**
 * The accepted keys differ by section. `shown` is known only where the section can be hidden, and
 * `minimum_records` only where records have limits, up to the second number of the pair. A
 * condition that fails spreads nothing.
 */
const sectionRules = (section: CustomizedSection) =>
  record({
    fields: record(Object.fromEntries(applicationFields[section].map((field) => [field, optional(record({ required: yesNo }))]))),
    ...(canBeHidden(section) && { shown: optional(yesNo) }),
    ...(recordLimits[section] && { minimum_records: optional(whole(0, recordLimits[section][1])) }),
  });

/**
 * All are optional, so a client can send one setting alone; `change` fills in the rest from what
 * is held before it checks them.
 */
const settingsFields = allOptional({
  customizations: record(Object.fromEntries(customizedSections.map((section) => [section, sectionRules(section)]))),
  fee_enabled: yesNo,
  fee_amount: nullable(money),
  agreement_enabled: yesNo,
  agreement: nullable(richText(AGREEMENT_MAX)),
  signature_required: yesNo,
});

/** Without a row of their own, landlords have the usual ones. */
const ownSettings = ({ me, store }: Call): ApplicationSettingsRow =>
  store.by(applicationSettings, 'accountId', me.accountId)[0] ?? { ...usualSettings, id: 0, accountId: me.accountId };

function keep(call: Call, changes: Partial<ApplicationSettingsRow>): ApplicationSettingsRow {
  // The id is taken out so that the 0 of the usual settings is not stored with a new row.
  const { id, ...held } = ownSettings(call);
  const changed = { ...changes, updated_at: call.stamp(held.updated_at ?? undefined) };
  // An id of 0 means there is no row yet. The first write stores the usual settings together with
  // the changes, and later ones change that row.
  return id ? call.store.change(applicationSettings, id, changed) : call.store.add(applicationSettings, { ...held, ...changed });
}

/**
 * Markup without text counts as blank: `<p>&nbsp;</p>` leaves nothing. Image tags are spared, so
 * an agreement made of a picture alone is not blank. Null is blank too.
 */
const isBlank = (markup: string | null): boolean => !markup?.replace(/<(?!img)[^<>]*>|&nbsp;/g, '').trim();

function change(call: Call) {
  const held = ownSettings(call);
  const { customizations, ...sent } = sentAttributes(call, applicationSettings, settingsFields, {}, held);
  // The rules look at the settings as they would be afterwards. Switching the fee on without an
  // amount is thus judged by the amount already held.
  const { agreement, agreement_enabled, fee_amount, fee_enabled } = { ...held, ...sent };
  if (agreement_enabled && isBlank(agreement)) throw invalid({ agreement: 'Required field' });
  // A missing amount counts as 0. With the fee switched off, the amount is not held to the
  // minimum.
  if (fee_enabled && (fee_amount ?? 0) < APPLICATION_FEE_MIN) throw invalid({ fee_amount: `Must be ${APPLICATION_FEE_MIN}.00 at least.` });
  // Stays undefined when no customizations were sent, and then leaves the held ones alone.
  const template = customizations && { customizations: customizations as unknown as ApplicationCustomization };
  return itemDocument(call, applicationSettings, keep(call, { ...sent, ...template }));
}

function keepFiles(call: Call): void {
  // The files held so far are handed over as the present value for reading the body.
  const { files } = call.body({ files: filesSent }, { files: settingsFiles.many('application_files').made(ownSettings(call), call) });
  // `keep` without changes makes sure there is a row whose id the files can hang on, and renews
  // `updated_at` as well.
  settingsFiles.keep(call, keep(call, {}).id, { application_files: files });
}

const answerFields = { is_tick_required: yesNo, is_answer_required_after_yes: yesNo, is_answer_required_after_no: yesNo };

function addQuestion(call: Call) {
  const { me, now, store } = call;
  const sent = sentAttributes(call, applicationQuestions, { question: text(QUESTION_MAX_LENGTH), ...answerFields });
  const others = questionsOf(call, me.accountId);
  if (others.length >= QUESTIONS_MAX_AMOUNT) throw invalid({ question: `There can be ${QUESTIONS_MAX_AMOUNT} questions at most.` });
  // One after the last, which relies on `questionsOf` giving them by position. The first question
  // gets 1; after `arrange` has numbered three as 0, 1 and 2, the next gets 3.
  const position = (others.at(-1)?.position ?? 0) + 1;
  const added = { ...sent, accountId: me.accountId, position, is_show: true, created_at: now, updated_at: now };
  const { data } = itemDocument(call, applicationQuestions, store.add(applicationQuestions, added));
  // The answer carries the question as it was sent, in place of what the document made of it.
  // `data` may be one item or a list by its type, so it is flattened first.
  return { data: { ...data, attributes: { ...[data].flat()[0]!.attributes, question: sent.question } } };
}

/** An order that misses a question, or knows one that is gone, was made of another list. */
function arrange(call: Call): void {
  const ids = call.bodyList(whole(1, 1e9));
  const own = questionsOf(call, call.me.accountId);
  // With equal lengths and each own id present, there is no room for a foreign id or a repeated
  // one: for questions 1 and 2, the order 1, 1 fails because 2 is missing.
  if (ids.length !== own.length || own.some(({ id }) => !ids.includes(id))) {
    throw invalid({}, 'Somebody has changed these questions in the meantime.');
  }
  // Positions are counted from 0 in the order sent. Nothing is written until the whole list has
  // been checked.
  for (const [position, id] of ids.entries()) call.store.change(applicationQuestions, id, { position });
}

/** Those of the account owner, whoever of the team changes them. */
export const applicationSettingsRoutes = routes((api) => {
  const access = { section: 'applications_settings', roles: [UserRole.Landlord, UserRole.LandlordAdmin] };
  const SETTINGS = '/applications/settings';
  api.get(SETTINGS, access, (call) => ({
    ...itemDocument(call, applicationSettings, ownSettings(call)),
    meta: { default_customization: defaultCustomization },
  }));
  api.patch(SETTINGS, access, change);
  api.patch(`${SETTINGS}/last_updated`, access, (call) => {
    // Allows no attributes; the request serves only to renew the time of the last change.
    sentAttributes(call, applicationSettings, {});
    keep(call, {});
  });
  api.put(`${SETTINGS}/files`, access, keepFiles);

  const QUESTIONS = '/applications/questions';
  const question = `${QUESTIONS}/:id`;
  api.get(QUESTIONS, access, (call) => wholeListDocument(call, applicationQuestions, questionsOf(call, call.me.accountId)));
  api.post(QUESTIONS, access, addQuestion);
  api.patch(question, access, (call) => {
    const { id } = call.row(applicationQuestions);
    // The wording is not among the fields, so only the answer rules and whether the question is
    // shown can change.
    const sent = sentAttributes(call, applicationQuestions, allOptional({ ...answerFields, is_show: yesNo }));
    return itemDocument(call, applicationQuestions, call.store.change(applicationQuestions, id, { ...sent, updated_at: call.now }));
  });
  // `call.row` looks the question up first, so the removal works on the id of a row that was
  // found.
  api.delete(question, access, (call) => call.removeWhole(applicationQuestions, call.row(applicationQuestions).id));
  api.put(`${QUESTIONS}/positions`, { ...access, action: 'edit' }, arrange);
});

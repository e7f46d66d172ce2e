/*
 * Serves the steps by which a landlord makes tax forms for a year: listing recipients, completing
 * them, validating, adding e-mail addresses and generating the PDFs. Each handler is wrapped so
 * that demandAll runs before it. The demand functions throw a 422-style error keyed by the path of
 * the field, and validate and generate share them, so generating repeats the checks instead of
 * relying on an earlier validation. Generating prints first, then stores each form, and then
 * shares it or hands it to a later job.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { type TaxFormData, type TaxFormFile, TaxFormTab, isReported } from '@app/features/tax-forms/api/tax-form';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { forbidden, invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, list, optional } from '../../core/fields';
import { MINUTES_PER_DAY } from '../../core/time';
import { hasFeature } from '../accounts/feature-flags';
import type { ClientRow } from '../contacts/clients';
import { changeContact } from '../contacts/connecting';
import { nameOf } from '../contacts/name-of';
import { addPdf, printedFile } from '../files/pdf-files';
import { type FileRow, recordOf } from '../files/stored-files';
import { sayTaxForm } from '../messenger/messenger';
import { printForm, titleOf } from './paper';
import { change, clientFor, list as listRecipients, missingOf, recipientRecord, types, years } from './recipients';
import { senderRecord } from './sender';

const recipients = list(recipientRecord);

/** The books of the account are in it, and the contacts with all that the tax office knows of them. */
function demandAll(call: Call): void {
  call.demand('accounting', 'edit');
  call.demand('contacts', 'edit');
  if (!hasFeature(call.store, call.me.accountId, FeatureFlagKey.ReportTaxForm)) throw forbidden('Tax forms are switched off.');
}

type Errors = Record<string, string>;

function demandSome(sent: readonly unknown[]): void {
  if (!sent.length) throw invalid({ recipients: 'Nobody needs a form.' }, 'Nobody needs a form.');
}

function demandIdentities(sent: readonly { id: number }[], call: Call): void {
  const errors: Errors = {};
  for (const [index, { id }] of sent.entries()) {
    // The name of the missing field becomes the end of the key: the first recipient without a
    // number gives recipients.0.tax.payer_id. One field is told per recipient, and all recipients
    // are looked at before anything is thrown.
    const missing = missingOf(clientFor(call, id), call);
    if (missing) errors[`recipients.${index}.${missing}`] = 'Required field';
  }
  if (Object.keys(errors).length) throw invalid(errors, 'Taxpayer number or address of a recipient is missing.');
}

function demandAmounts(sent: readonly { amount?: number | null }[]): void {
  // Each wrong amount yields a pair inside an array, because flatMap flattens one level and
  // Object.fromEntries needs whole pairs. Amounts of 960 and 0.01 leave only recipients.1.amount.
  const wrong = sent.flatMap(({ amount = null }, index) =>
    isReported(amount) ? [] : [[`recipients.${index}.amount`, 'Must be more than $0.01.']],
  );
  if (wrong.length) throw invalid(Object.fromEntries(wrong) as Errors);
}

function validate(call: Call): void {
  // The sender is optional in the shape because the step of the amounts does without one. The
  // other tabs ask for it further down.
  const { tab, ...sent } = call.body({
    tab: choice(Object.values(TaxFormTab)),
    recipients,
    sender: optional(senderRecord),
    recipient_type: optional(types),
    year: optional(years),
  });
  demandSome(sent.recipients);
  // This step ends here: neither the sender nor the identities are looked at.
  if (tab === TaxFormTab.AmountsVerified) return demandAmounts(sent.recipients);
  if (!sent.sender) throw invalid({ sender: 'Required field' });
  demandIdentities(sent.recipients, call);
}

/** Of those who have none. */
function addEmails(call: Call): void {
  const sent = call.body({ recipients, recipient_type: types });
  const errors: Errors = {};
  for (const [index, { id, email }] of sent.recipients.entries()) {
    const client = clientFor(call, id);
    if (!email) errors[`recipients.${index}.email`] = 'Required field';
    else if (client.relation_id) errors[`recipients.${index}.email`] = 'Only they can change their address.';
    else changeContact(call, client, { email });
  }
  if (Object.keys(errors).length) throw invalid(errors);
}

/** By e-mail, and in the messages of whoever has an account. */
function share(call: Call, { email, relation_id, status }: ClientRow, form: FileRow, about: TaxFormData): void {
  // Both are needed, an accepted connection and its id. TypeScript also narrows relation_id
  // through this constant, which is why it can be passed on below without an assertion.
  const isConnected = status === ContactStatus.Accepted && !!relation_id;
  if (isConnected) sayTaxForm(call, relation_id, form);
  // A connected contact without an address has still got the form as a message by now.
  if (!email) return;
  const subject = `${nameOf(call.seenBy(call.me.accountId).me)} has sent you your ${titleOf(about)}`;
  // Whoever is connected gets a link to the messages, the others get the file itself.
  if (isConnected) call.mail({ to: email, subject, text: 'You find it in your messages.', link: MessengerRoute.List });
  else call.mail({ to: email, subject, text: 'You find it attached.', attachments: [form.id] });
}

async function generate(call: Call): Promise<{ files: Frozen<TaxFormFile>[] }> {
  const { sender, recipients: sent, ...about } = call.body({ sender: senderRecord, recipients, recipient_type: types, year: years });
  demandSome(sent);
  demandIdentities(sent, call);
  demandAmounts(sent);
  // All forms are printed before the first is stored. If one print fails, the promise rejects and
  // no file has been added or shared. Promise.all also keeps the order of the recipients.
  const papers = await Promise.all(
    sent.map(async ({ id, amount, is_shared }) => {
      const client = clientFor(call, id);
      // The assertion on amount leans on demandAmounts, which has to run before this.
      return { client, is_shared, content: await printForm({ ...about, sender, client, amount: amount! }, call) };
    }),
  );
  const files = papers.map(({ client, content, is_shared }) => {
    const form = addPdf(call, `${titleOf(about)} ${nameOf(client)}`, content);
    if (is_shared) share(call, client, form, about);
    else call.later(printedFile, MINUTES_PER_DAY, form.id);
    // The id of the recipient goes along so that the caller can match each file to its row.
    return { recipient_id: client.id, file: recordOf(call, form) };
  });
  return { files };
}

export const taxFormRoutes = routes((api) => {
  const path = '/landlord/tax_forms';
  // The type parameter keeps the answer of each handler, promise or not. The access below asks for
  // no more than viewing reports; the stricter demands come from here.
  const within =
    <Answer>(answer: (call: Call) => Answer) =>
    (call: Call): Answer => {
      demandAll(call);
      return answer(call);
    };
  const access = { section: 'reports', action: 'view' } as const;
  api.get(`${path}/recipients`, access, within(listRecipients));
  api.put(`${path}/recipients/:id`, access, within(change));
  api.post(`${path}/validate`, access, within(validate));
  api.post(`${path}/emails`, access, within(addEmails));
  api.post(`${path}/generate`, access, within(generate));
});

/*
 * Sends a draft to its owners, ends an active agreement and deletes one that isn't active. Sending
 * checks the draft, freezes its texts and fees, and then either concludes it at once or signs it
 * for the manager and asks each owner to sign. Whatever has to be awaited comes before the first
 * change to the agreement, and the draft is checked once more in between. Signatures are kept by a
 * function that the seeds use too.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { optional, record, yesNo } from '../../core/fields';
import { clients } from '../contacts/clients';
import { wayTo } from '../contacts/connections';
import { nameOf } from '../contacts/name-of';
import { writeByHand } from '../documents/handwriting';
import { keepPicture, pictureOf, signatureFields } from '../documents/signatures';
import { feedSubject } from '../feed/feed-subject.part';
import { dayText } from '../feed/texts';
import { filesSent } from '../files/row-files';
import { properties } from '../properties/properties';
import { type NewSignature, printAgreement } from './agreement-paper';
import { demandOwned, tellProperty } from './agreement-properties';
import { readTexts, sentTexts } from './agreement-texts';
import { type AgreementRow, agreementFiles, agreements, managerOf, ownersOf, signerFiles, signerOf, signers } from './owner-agreements';
import { conclude } from './signed-agreements';
import { AGREEMENTS, access, demandDraft } from './writing';

/** Keeps a signature with the agreement for which it was given. */
export function keepSignature(call: Call, { id, accountId }: AgreementRow, { contactId, signature, initials }: NewSignature): void {
  const signed = { signed_at: call.now };
  // An owner who was asked to sign has a row already, which gets its date here. The manager has
  // none before signing, so one is added with null as contact. Signing again for the same contact
  // changes that row and adds no second one.
  const known = signerOf({ id }, contactId, call.store);
  const signer = known
    ? call.store.change(signers, known.id, signed)
    : call.store.add(signers, { agreement_id: id, contact_id: contactId, ...signed });
  const [drawn, short] = [keepPicture(call, accountId, 'Signature', signature), keepPicture(call, accountId, 'Initials', initials)];
  signerFiles.keep(call, signer.id, { signature: drawn, initials: short });
}

/** What feeds tell of an agreement. */
export const aboutAgreement = (agreement: AgreementRow, call: Call) => ({
  agreement_id: agreement.id,
  agreement_number: agreement.number,
  manager_name: managerOf(agreement, call).name,
  owners_name: ownersOf(agreement, call.store).map(nameOf).join(', '),
  owner_client_id: agreement.owners[0]!,
});

export const agreementSubject = feedSubject('agreement_id', (id, call) => call.seen(agreements, id) && {});
export const ownerSubject = feedSubject('owner_client_id', (id, call) => call.seen(clients, id) && {});

/**
 * Called twice while sending, before and after the drawing, and the returned row is what tells
 * whether the draft is still the same. An email address is demanded just for signing, since the
 * request to sign goes there.
 */
function demandComplete(call: Call, isToSign: boolean): AgreementRow {
  const agreement = demandDraft(call);
  if (!agreement.steps_info.property) throw invalid({}, 'Choose the properties of this agreement first.');
  demandOwned(agreement, agreement.property, call);
  const unreached = isToSign && ownersOf(agreement, call.store).find(({ email }) => !email);
  if (unreached) throw invalid({}, `${nameOf(unreached)} has no email address.`);
  return agreement;
}

/** With the consent to sign on a screen. */
async function readSignature(
  call: Call,
  sent: { agreeTerms?: boolean; signature?: Parameters<typeof pictureOf>[1] },
): Promise<NewSignature> {
  // Both fields are optional in the body, because sending without signatures needs neither. They
  // are demanded here, where somebody does sign.
  if (!sent.signature) throw invalid({ signature: 'Required field' });
  if (!sent.agreeTerms) throw invalid({ agreeTerms: 'Please agree before you sign.' });
  return { contactId: null, signature: await pictureOf(call, sent.signature), initials: await writeByHand(sent.signature.initials) };
}

async function send(call: Call): Promise<void> {
  const sent = call.body({
    files: filesSent,
    agreements: sentTexts,
    is_signature_required: yesNo,
    agreeTerms: optional(yesNo),
    signature: optional(record(signatureFields)),
  });
  const isToSign = sent.is_signature_required;
  const draft = demandComplete(call, isToSign);
  const { texts, files } = readTexts(call, sent.agreements);
  // Copied into the agreement, so that a later change of a property's fees doesn't alter what was
  // agreed.
  const fees = draft.property.map((id) => tellProperty(call.row(properties, id), call.store, true));
  // The paper is printed before the store has these texts and fees, so it needs a draft that
  // carries them already.
  const agreed = { ...draft, templates: texts, fees };
  const own = isToSign ? await readSignature(call, sent) : undefined;
  const paper = isToSign ? undefined : await printAgreement(call, agreed);

  // Somebody else may have sent or changed it while this was drawn.
  if (demandComplete(call, isToSign) !== draft) throw invalid({}, 'This agreement has changed just now. Please look at it again.');
  const agreement = call.store.change(agreements, draft.id, { templates: texts, fees, status: AgreementStatus.Signature });
  agreementFiles.keep(call, agreement.id, { files: [...(sent.files ?? []), ...files] });
  // Without signatures there are no signers to add and nobody to ask, so this ends here.
  if (paper) return conclude(call, agreement, paper);
  keepSignature(call, agreement, own!);
  const about = aboutAgreement(agreement, call);
  for (const owner of ownersOf(agreement, call.store)) {
    // The open row makes the agreement wait for this owner, and keepSignature fills in the date
    // later.
    call.store.add(signers, { agreement_id: agreement.id, contact_id: owner.id, signed_at: null });
    // An owner without a user gets no notice in the feed, but the mail goes to each of them:
    // demandComplete has made sure of the addresses.
    if (owner.relation_id) call.notify(owner.relation_id, FeedType.OwnerAgreementSendToSign, about);
    const { text, link } = wayTo(call, owner, `/agreement/${agreement.id}/terms`);
    call.mail({
      to: owner.email!,
      subject: `Please sign the property management agreement #${agreement.number}`,
      text: [`${about.manager_name} asks you to read and sign it.`, text].filter(Boolean).join(' '),
      link,
    });
  }
  call.notify({ accountId: agreement.accountId, section: 'contacts' }, FeedType.OwnerAgreementSendToSign, about);
}

function end(call: Call): void {
  const agreement = call.row(agreements);
  const { accountId, fees, id, number, status } = agreement;
  if (status !== AgreementStatus.Active) throw invalid({}, 'Only an active agreement can be ended.');
  // The planned last day gives way to today: one that would have run until 2027-12-31 is over now.
  // The hourly job looks at active agreements alone, so it leaves this one be.
  call.store.change(agreements, id, { status: AgreementStatus.Ended, end_date: call.today });
  const manager = managerOf(agreement, call).name;
  // Fees are null for drafts alone, and an active agreement was sent before. The names are those
  // from the day of sending.
  const homes = fees!.map(({ name }) => name).join(', ');
  const subject = `Your property management agreement #${number} with ${manager} was ended`;
  for (const { email, relation_id } of ownersOf(agreement, call.store)) {
    // The day is written for the owner's own user, or for the manager's account if the owner has
    // none.
    const text = `${manager} has ended it, for ${homes}. Its last day is ${dayText(call.today, relation_id ?? accountId, call.store)}.`;
    if (email) call.mail({ to: email, subject, text });
  }
}

function remove(call: Call): void {
  const agreement = call.row(agreements);
  if (agreement.status === AgreementStatus.Active) throw invalid({}, 'End this agreement before you delete it.');
  // The owners were asked to sign, so they are told, also those who have signed already. Drafts
  // and ended agreements go without a mail.
  if (agreement.status === AgreementStatus.Signature) {
    const subject = `The property management agreement #${agreement.number} was taken back`;
    const text = `${managerOf(agreement, call).name} doesn't ask for your signature any more.`;
    for (const { email } of ownersOf(agreement, call.store)) if (email) call.mail({ to: email, subject, text });
  }
  call.removeWhole(agreements, agreement.id);
}

export const agreementSending = routes((api) => {
  api.put(`${AGREEMENTS}/:id/signature`, { ...access, megabytes: 20 }, send);
  api.post(`${AGREEMENTS}/:id/end`, { ...access, action: 'edit' }, end);
  api.delete(`${AGREEMENTS}/:id`, access, remove);
});

/*
 * Lets an owner read an agreement and sign it. Signing checks that the agreement is open, reads
 * the signature, draws it and, for the last signer, prints the final paper. Because drawing and
 * printing take time, the checks run a second time before anything is stored. The last signature
 * also concludes the agreement, and the owner gets its fresh state as the answer.
 */
import { UserRole } from '@app/core/user/user-role';
import type { AgreementSigner, OwnAgreement } from '@app/features/agreements/api/owner-agreement-record';
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { Refusal, invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { list, optional, record, whole, yesNo } from '../../core/fields';
import { nameOf } from '../contacts/name-of';
import { toRealUser } from '../contacts/real-users';
import { writeByHand } from '../documents/handwriting';
import { pictureOf, signatureFields } from '../documents/signatures';
import { userTable } from '../../core/user';
import { type NewSignature, printAgreement } from './agreement-paper';
import { demandStillOwned } from './agreement-properties';
import {
  type AgreementRow,
  agreementFiles,
  agreements,
  managerOf,
  ownContact,
  ownersOf,
  signerFiles,
  signerOf,
  signers,
} from './owner-agreements';
import { aboutAgreement, keepSignature } from './sending';
import { conclude } from './signed-agreements';
import { tellOwner } from './writing';

function tell(call: Call, agreement: AgreementRow): Frozen<OwnAgreement> {
  const { id, number, status, start_date, end_date, termination_fees, currency, templates } = agreement;
  // Gives the signature and its time together, or null for both. A signer without signed_at counts
  // as not signed, even if there is a row for them.
  const signed = (contactId: number | null): Frozen<AgreementSigner> => {
    const signer = signerOf(agreement, contactId, call.store);
    return signer?.signed_at
      ? { signature: signerFiles.one('signature').made(signer, call), signed_at: signer.signed_at }
      : { signature: null, signed_at: null };
  };
  // The manager signs under the contact id null, owners under the id of their contact.
  const manager = signed(null);
  return {
    id,
    number,
    status,
    termination_fees,
    currency,
    start_date: start_date!,
    end_date: end_date!,
    user: managerOf(agreement, call),
    landlordSignature: manager.signed_at ? manager : null,
    ownerClients: ownersOf(agreement, call.store).map((owner) => {
      const user = toRealUser(call.store.find(userTable, owner.relation_id));
      return { ...tellOwner(owner, call), ...signed(owner.id), realUser: user && { id: user.id, name: user.name } };
    }),
    templates: templates.map(({ text, name, can_review_files }, index) => ({ id: index + 1, text, document: { name, can_review_files } })),
    files: agreementFiles.many('files').made(agreement, call),
  };
}

/** Whose turn it is to sign. */
function demandOpen(call: Call): { agreement: AgreementRow; contactId: number } {
  // Called twice by sign: before the body is read, and again after the drawing, when status or
  // signature may have changed.
  const agreement = call.row(agreements);
  const { id } = ownContact(agreement, call)!;
  if (agreement.status !== AgreementStatus.Signature) throw invalid({}, 'There is nothing to sign in this agreement.');
  if (signerOf(agreement, id, call.store)?.signed_at) throw invalid({}, 'You have signed this agreement already.');
  demandStillOwned(agreement, call);
  return { agreement, contactId: id };
}

/**
 * True if nobody but this contact is still to sign. With 7 unsigned and 9 signed it is true for 7;
 * with both unsigned it is false for either. It ignores the contact's own state, so it can be
 * asked before their signature is kept.
 */
const isLastBut = ({ store }: Call, { id }: AgreementRow, contactId: number): boolean =>
  store.by(signers, 'agreement_id', id).every(({ contact_id, signed_at }) => signed_at || contact_id === contactId);

/** Takes the signature and nothing else: the terms are those of the manager. */
async function sign(call: Call) {
  const { agreement, contactId } = demandOpen(call);
  const sent = call.body({
    signature: record(signatureFields),
    templates: optional(list(record({ id: whole(1, 100), is_reviewed_files: yesNo }))),
  });
  // Templates are known to the page by their place, counted from 1 as in tell: the template at
  // index 0 has id 1.
  const isReviewed = (index: number) => !!sent.templates?.some(({ id, is_reviewed_files }) => id === index + 1 && is_reviewed_files);
  if (agreement.templates.some(({ can_review_files }, index) => can_review_files && !isReviewed(index)))
    throw invalid({ confirmFileReview: 'Please look at the attached files before you sign.' });

  const initials = await writeByHand(sent.signature.initials);
  const own: NewSignature = { contactId, signature: await pictureOf(call, sent.signature), initials };
  const isLast = isLastBut(call, agreement, contactId);
  // The paper needs this signature too, which is not stored yet, so it is passed along as own.
  const paper = isLast ? await printAgreement(call, agreement, true, own) : undefined;
  // Others may have signed, and the manager may have taken it back, while this was drawn.
  demandOpen(call);
  // Two owners who sign at once may both start with isLast false. When the second one gets here it
  // has become the last, but has no paper. Keeping that signature would leave an agreement that
  // all have signed and nobody concludes, so it is refused and a new try prints the paper.
  if (isLast !== isLastBut(call, agreement, contactId))
    throw new Refusal(409, { message: 'Somebody else has signed just now. Please try again.' });

  // Nothing is awaited from the second check to here, so no other request can slip in between.
  keepSignature(call, agreement, own);
  const whom = { accountId: agreement.accountId, section: 'contacts' } as const;
  const about = { ...aboutAgreement(agreement, call), owner_client_id: contactId, owner_name: nameOf(ownContact(agreement, call)!) };
  call.notify(whom, FeedType.OwnerAgreementSignByOwner, about);
  if (paper) conclude(call, agreement, paper);
  // The row is read again because conclude may have made the agreement active.
  return tell(call, call.row(agreements));
}

export const ownerSigning = routes((api) => {
  const access = { roles: [UserRole.Owner] };
  api.resource('/owner_agreements', agreements);
  api.get('/owner/agreements/:id', access, (call) => tell(call, call.row(agreements)));
  // An agreement starts with fees null, which the page gets as an empty list.
  api.get('/owner/agreements/:id/property', access, (call) => call.row(agreements).fees ?? []);
  api.post('/owner/agreements/:id/sign', { ...access, isPersonal: 'signature', megabytes: 4 }, sign);
});

/*
 * Concludes an agreement that is out for signature once the deletion of a signer leaves nobody who
 * still has to sign. The hook goes through the signers changed in the work and queues the job in
 * the name of the agreement's account. The job looks everything up and checks it again, since the
 * agreement may be gone or changed by then, and lands what it concluded.
 */
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { beforeLanding, job } from '../../core/feature';
import type { Rows } from '../../core/store';
import { printAgreement } from './agreement-paper';
import { areOwned } from './agreement-properties';
import { type AgreementRow, agreements, signers } from './owner-agreements';
import { conclude } from './signed-agreements';

function isSignedByAll({ id, status }: AgreementRow, store: Pick<Rows, 'by'>): boolean {
  const parties = store.by(signers, 'agreement_id', id);
  // One party has to be a contact: with just the manager's signed row left, every() would hold
  // although no owner remains.
  return (
    status === AgreementStatus.Signature && parties.some(({ contact_id }) => contact_id) && parties.every(({ signed_at }) => signed_at)
  );
}

interface Concluding {
  readonly id: number;
  readonly userId: number;
  readonly host: string;
}

export const concluding = job<Concluding>('conclude an owner agreement', async ({ id, ...manager }, work) => {
  const call = callAs(work, manager);
  const agreement = call.store.find(agreements, id);
  if (!agreement || !isSignedByAll(agreement, call.store) || !areOwned(agreement, call.store)) return;
  conclude(call, agreement, await printAgreement(call, agreement, true));
  call.land();
});

/** Whoever alone had not signed yet may be deleted: then the agreement holds between the others. */
export const deletedSigners = beforeLanding((work) => {
  const { store } = work;
  if (!(work instanceof Call)) return;
  for (const { id: signerId, agreement_id } of work.changed(signers)) {
    // A signer that is still found was changed and not deleted, so it queues nothing.
    const agreement = store.find(signers, signerId) ? undefined : store.find(agreements, agreement_id);
    if (agreement && isSignedByAll(agreement, store))
      work.later(concluding, 0, { id: agreement.id, userId: agreement.accountId, host: work.asked.host });
  }
});

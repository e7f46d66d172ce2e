/*
 * Before work lands, gathers the accounts that changed agreements and signatures concern, and
 * tells them to load anew.
 */
import { OwnerAgreementEvent } from '@app/features/agreements/api/owner-agreement-event';
import { beforeLanding } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { agreements, ownersOf, signers } from './owner-agreements';

/** The manager's team, and the owners with whom it is made. */
export const toldAgreements = beforeLanding((work) => {
  // A signature may change a signer's row and not the agreement's, so the agreement is looked up
  // from it.
  const signed = work.changed(signers).flatMap(({ agreement_id }) => work.store.find(agreements, agreement_id) ?? []);
  const accounts = [...work.changed(agreements), ...signed].flatMap((agreement) => [
    agreement.accountId,
    ...ownersOf(agreement, work.store).flatMap(({ relation_id }) => relation_id ?? []),
  ]);
  // The set keeps an account from being told twice when agreement and signature changed together.
  tellAccounts(work, new Set(accounts), 'contacts', OwnerAgreementEvent.Changed);
});

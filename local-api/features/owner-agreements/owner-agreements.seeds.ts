/*
 * Fills the store with one manager's agreements, from drafts to ended ones, and with the owners
 * who still have to sign. Drawing signatures and printing papers have to be awaited, so they are
 * left to a job that is seeded along with the rows. That job reads the agreements back, signs them
 * and concludes the active ones. Agreements and signers are tied by the position in the same list.
 */
import { OwnerAgreementType } from '@app/features/agreements/api/owner-agreement-record';
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import { callAs } from '../../core/call-as';
import { job, seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { millisecondsOf } from '../../core/time';
import { nameOf } from '../contacts/name-of';
import { writeByHand } from '../documents/handwriting';
import { properties } from '../properties/properties';
import { type NewSignature, printAgreement } from './agreement-paper';
import { tellProperty } from './agreement-properties';
import { type AgreementRow, agreements, managerOf, ownersOf, signers } from './owner-agreements';
import { keepSignature } from './sending';
import { conclude } from './signed-agreements';

const { Active, Draft, Ended, Signature } = AgreementStatus;
const { Ownerships, SoleOwner } = OwnerAgreementType;
const PM = 2;
const [GRACE, HENRY, JULIAN] = [201, 202, 530];
const [OAK_HOUSE, MAPLE_COURT, FAIRVIEW_HOUSE] = [101, 102, 119];

const text = [
  '<h3>What the manager does</h3><p>The manager finds tenants, collects the rent, has repairs done, and sends the owners a statement every month.</p>',
  '<h3>What the owners do</h3><p>The owners keep a reserve for repairs, and decide about everything that costs more.</p>',
  '<h3>How it ends</h3><p>Either side can end the agreement in writing, with 60 days of notice.</p>',
].join('');
const templates = [{ text, template: 5105, name: 'Property management agreement', can_review_files: false }];

type Seeded = readonly [status: AgreementStatus, owners: number[], property: number[], from: number, to: number, fee?: number];

/**
 * The days count from the seeded day, and the position makes the id: the third row becomes
 * agreement 3 with number 1003. A row put in between would shift the ids after it, and the specs
 * name some of them.
 */
const rows: readonly Seeded[] = [
  [Ended, [GRACE], [OAK_HOUSE], -760, -396],
  [Ended, [GRACE], [OAK_HOUSE], -395, -31],
  [Active, [GRACE], [OAK_HOUSE], -30, 335],
  [Signature, [GRACE, JULIAN], [FAIRVIEW_HOUSE], 0, 365, 450],
  [Draft, [GRACE, HENRY], [], 30, 395],
  [Active, [GRACE, HENRY], [MAPLE_COURT], -150, 215],
  [Signature, [GRACE], [OAK_HOUSE], 336, 700],
];

/**
 * The properties have to be seeded already, since their fees are copied from them here. An
 * agreement is created three days before it starts, or three days before the seeded day if it
 * starts later: -150 gives -153, and 336 gives -3.
 */
export const agreementSeeds = seeds(agreements, (seeded) =>
  rows.map(([status, owners, property, from, to, termination_fees = null], index): AgreementRow => ({
    id: index + 1,
    accountId: PM,
    number: String(1001 + index),
    status,
    start_date: seeded.day(from),
    end_date: seeded.day(to),
    termination_fees,
    currency: 'USD',
    type: owners.length > 1 ? Ownerships : SoleOwner,
    owners,
    property,
    steps_info: { terms: true, property: property.length > 0 },
    templates: status === Draft ? [] : templates,
    fees: status === Draft ? null : property.map((id) => tellProperty(seeded.find(properties, id)!, seeded, true)),
    created_at: seeded.time(Math.min(from, 0) - 3),
  })),
);

/**
 * Rows 4 and 7 are out for signature, which makes three signers: two for agreement 4 and one for
 * agreement 7. The manager's row is missing here, because keepSignature adds it in the job.
 */
export const signerSeeds = seeds(signers, () =>
  rows
    .flatMap(([status, owners], index) =>
      status === Signature ? owners.map((contact_id) => ({ agreement_id: index + 1, contact_id })) : [],
    )
    .map((signer, index) => ({ ...signer, id: index + 1, signed_at: null })),
);

/**
 * The initials are the capitals of the name, so "Grace Whitfield" gives "GW".
 */
const drawnFor = async (contactId: number | null, name: string): Promise<NewSignature> => ({
  contactId,
  signature: await writeByHand(name),
  initials: await writeByHand(name.replace(/[^A-Z]/g, '')),
});

/** With what was drawn for them, and the papers of those that hold. */
export const agreementsByHand = job('sign owner agreements by hand', async (accountId: number, work) => {
  const call = callAs(work, { userId: accountId, host: '' });
  for (const agreement of call.store.all(agreements)) {
    const { status } = agreement;
    if (status === Draft || status === Ended) continue;
    // The manager has signed whatever is out for signature or active. The owners sign just the
    // active ones, so the others keep waiting for them.
    keepSignature(call, agreement, await drawnFor(null, managerOf(agreement, call).name));
    if (status !== Active) continue;
    for (const owner of ownersOf(agreement, call.store)) keepSignature(call, agreement, await drawnFor(owner.id, nameOf(owner)));
    conclude(call, agreement, await printAgreement(call, agreement, true), false);
  }
  call.land();
});

/**
 * The payload reaches the job as its accountId, and the job then acts as that user.
 */
export const handSeeds = seeds(jobTable, [7601, 7601], (seeded) => [
  { id: 7601, name: agreementsByHand.name, payload: PM, due: millisecondsOf(seeded.time()) },
]);

import { type LeaseAgreementRecord } from '@app/features/leases/api/lease-agreement';
import { LeaseEvent } from '@app/features/leases/api/lease-event';
import type { Call } from '../../core/call';
import { userChannel } from '../../core/realtime';
import { type RowOf, goesWith, resource, table } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { type ClientRow, clients } from '../contacts/clients';
import { closedFiles, sealedFiles } from '../files/file-owner.part';
import { placeOf, rowFiles } from '../files/row-files';
import { leasePapers } from '../leases/lease-papers.part';
import { type LeaseRow, leaseRoommates, leases } from '../leases/leases';

export interface AgreementRow extends RowOf<LeaseAgreementRecord> {
  accountId: number;
}

export const agreementFiles = rowFiles('lease_agreement');

export const agreements = resource<AgreementRow, LeaseAgreementRecord>({
  type: 'lease_agreement',
  section: 'leases',
  visible: ({ accountId, lease_id }, call) => accountId === call.me.accountId && !!call.seen(leases, lease_id),
  relations: {
    uploaded_file: agreementFiles.one('uploaded_file'),
    files: agreementFiles.many('files'),
    signed_file: agreementFiles.one('signed_file'),
  },
  filters: { lease_id: oneOf(({ lease_id }) => lease_id) },
});

/** Who signs the agreements of a lease that were sent last. */
export interface SignerRow extends Row {
  accountId: number;
  lease_id: number;
  /** A tenant; nobody for the landlord. */
  contact_id: number | null;
  signed_at: string | null;
}

export const signers = table<SignerRow>('lease_signer');
/** The drawn signature and the typed initials. */
export const signerFiles = rowFiles('lease_signer');

/** What was sent stays as it is. */
export const sealedAgreements = sealedFiles(agreements, () => true);

export const agreementsOfLease = leasePapers(agreements, 'signed_file');
export const attachmentsOfLease = leasePapers(agreements, 'files');

/** The paper that was sent is a part of the agreement. Its landlord finds what came of it, and the template. */
export const sentPapers = closedFiles(agreements, ({ id }, _call, { place }) => place !== placeOf(agreements.type, id, 'signed_file'));

export const agreementsGo = goesWith(leases, agreements, 'lease_id');
export const signersGo = goesWith(leases, signers, 'lease_id');

/** In the order in which they stand on the lease. */
export const tenantsOnLease = ({ id }: Pick<LeaseRow, 'id'>, store: Rows): ClientRow[] =>
  store.by(leaseRoommates, 'lease_id', id).flatMap(({ contact_id }) => store.find(clients, contact_id) ?? []);

/** To both sides, whoever has them on the screen. */
export function tellAgreements(call: Call, lease: LeaseRow): void {
  const changed = { id: lease.id };
  call.announce(LeaseEvent.AgreementsChanged, leases, lease, () => changed);
  for (const { relation_id } of tenantsOnLease(lease, call.store)) {
    if (relation_id) call.emit(userChannel(relation_id), LeaseEvent.AgreementsChanged, changed);
  }
}

/** As the tenant who is signed in stands on it. */
export const ownContact = (lease: Pick<LeaseRow, 'id'>, { me, store }: Call): ClientRow | undefined =>
  tenantsOnLease(lease, store).find(({ relation_id }) => relation_id === me.id);

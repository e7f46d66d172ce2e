import {
  type AgreementProperty,
  type OwnerAgreementRecord,
  type OwnerAgreementType,
} from '@app/features/agreements/api/owner-agreement-record';
import { AgreementStatus, OwnerType } from '@app/features/contacts/owner/api/owner-agreement';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { extend, goesWith, resource, staysWithout, table } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { closedFiles, sealedFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { properties } from '../properties/properties';
import { propertyPapers } from '../properties/property-papers.part';

/** Of an agreement, as it was when the agreement was sent. */
export interface AgreementText {
  readonly text: string;
  /** The template of which it was made. */
  readonly template: number;
  readonly name: string;
  readonly can_review_files: boolean;
}

/** Between owners and whoever manages their homes. */
export interface AgreementRow extends Row {
  readonly accountId: number;
  readonly number: string;
  readonly status: AgreementStatus;
  readonly start_date: string | null;
  readonly end_date: string | null;
  readonly termination_fees: number | null;
  readonly currency: string;
  readonly type: OwnerAgreementType;
  /** Contacts. */
  readonly owners: readonly number[];
  readonly property: readonly number[];
  readonly steps_info: { readonly terms: boolean; readonly property: boolean };
  readonly templates: readonly AgreementText[];
  /** The fees to which everybody agrees. Nothing for a draft, which follows those of the properties. */
  readonly fees: readonly Frozen<AgreementProperty>[] | null;
  readonly created_at: string;
}

/** Who signs an agreement. */
export interface SignerRow extends Row {
  readonly agreement_id: number;
  /** Nobody for the manager. */
  readonly contact_id: number | null;
  readonly signed_at: string | null;
}

export const signers = table<SignerRow>('owner_agreement_signer');
export const signerFiles = rowFiles(signers.type);
export const agreementFiles = rowFiles('owner_agreement');

/** Of the agreement, as this user stands on it. */
export const ownContact = ({ owners }: Pick<AgreementRow, 'owners'>, { me, store }: Call): ClientRow | undefined =>
  ownersOf({ owners }, store).find(({ relation_id }) => relation_id === me.id);

export const ownersOf = ({ owners }: Pick<AgreementRow, 'owners'>, store: Pick<Rows, 'find'>): ClientRow[] =>
  owners.flatMap((id) => store.find(clients, id) ?? []);

export const signerOf = ({ id }: Row, contact: number | null | undefined, store: Pick<Rows, 'by'>): SignerRow | undefined =>
  store.by(signers, 'agreement_id', id).find(({ contact_id }) => contact_id === contact);

export const managerOf = ({ accountId }: Pick<AgreementRow, 'accountId'>, { store }: Pick<Call, 'store'>) => {
  const user = store.find(userTable, accountId)!;
  return { id: user.id, name: nameOf(user), role: user.role!, mode: user.mode ?? undefined };
};

/** A team member may look after some homes alone, and each agreement is read, ended and deleted as a whole. */
const isForOpenHomes = ({ property }: AgreementRow, call: Call): boolean =>
  property.every((id) => {
    const home = call.store.find(properties, id);
    return !home || call.mayEnter(properties, home);
  });

/** Drafts are the manager's own. */
export const agreements = resource<AgreementRow, OwnerAgreementRecord>({
  type: 'owner_agreement',
  section: 'contacts',
  visible: (agreement, call) =>
    (agreement.accountId === call.me.accountId && isForOpenHomes(agreement, call)) ||
    (agreement.status !== AgreementStatus.Draft && !!ownContact(agreement, call)),
  hidden: {
    termination_fees: true,
    currency: true,
    type: true,
    owners: true,
    property: true,
    steps_info: true,
    templates: true,
    fees: true,
    created_at: true,
  },
  relations: {
    user: { of: 'user', made: managerOf },
    files: {
      of: 'file',
      made: (agreement, call) => [
        ...agreementFiles.many('signed_file').made(agreement, call),
        ...agreementFiles.many('files').made(agreement, call),
      ],
    },
    meta: {
      of: 'owner_agreement_meta',
      attributes: {
        properties_count: ({ property }) => property.length,
        is_signed: (agreement, call) => !!signerOf(agreement, ownContact(agreement, call)?.id ?? null, call.store)?.signed_at,
      },
    },
  },
  filters: { statuses: oneOf(({ status }) => status) },
  sorts: { status: ({ status }) => status },
});

export const agreementsOfOwner = goesWith(clients, agreements, 'owners');
export const agreementsOfProperty = staysWithout(properties, agreements, 'property');
/** From the last signature on, or from the day on which it was made without any. */
export const papersOfProperty = propertyPapers(agreements, (id, call) =>
  call.rowsBy(agreements, 'property', id).flatMap((agreement) => agreementFiles.find(call, agreement.id, 'signed_file')),
);
export const signersOfAgreement = goesWith(agreements, signers, 'agreement_id');
export const signersOfOwner = goesWith(clients, signers, 'contact_id');

/** What was sent stays as it is. */
export const sealedAgreements = sealedFiles(agreements, ({ status }) => status !== AgreementStatus.Draft);
/** Owners have copies of their own among their files. */
export const papersOfManager = closedFiles(agreements, ({ accountId }, { me }) => accountId !== me.accountId);

const agreementsWith = ({ id }: Row, { store }: { store: Rows }) => store.by(agreements, 'owners', id);

export const ownersByAgreement = extend(clients, {
  filters: {
    owner_contact_type: (owner, asked, call) => (asked === OwnerType.WithAgreement) === agreementsWith(owner, call).length > 0,
    owner_agreement_status: (owner, asked, call) =>
      agreementsWith(owner, call).some(({ status }) => [asked].flat().map(Number).includes(status)),
  },
});

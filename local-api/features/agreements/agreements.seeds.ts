/*
 * Fills the demonstration with four agreements on three leases, their signers, one uploaded PDF
 * and a job that prints the signed one. Fields are built once and used twice, in the text of an
 * agreement and in its list of elements. The rows refer to each other by fixed ids, so an
 * agreement, its signers, its file and the job have to be changed together.
 */
import { DocumentElementKey, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { fieldSizes, positionOf } from '@app/features/documents/template/api/field-position';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { FileOther } from '@app/ui/services/media/file-other';
import { callAs } from '../../core/call-as';
import { job, seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { tenancies } from '../contacts/clients.seeds';
import { field } from '../documents/documents.seeds';
import { writeByHand } from '../documents/handwriting';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { leases } from '../leases/leases';
import { printAgreement } from './agreement-pdf';
import { type AgreementRow, agreements, signers } from './agreements';
import { keepPapers } from './signed-papers';
import { instantOf, millisecondsOf } from '../../core/time';

/** Oak House, of Ethan and Naomi Brooks. */
const LEASE = { accountId: 2, lease_id: 10_101 };
/**
 * Ids of contacts. Fields name them as `assignee_id` and signer rows as `contact_id`; the two have
 * to agree for a signature to land in its field.
 */
const [ETHAN, NAOMI] = [211, 212];
const { TextBox, Initials, Signature, DateSigned } = DocumentElementKey;

/**
 * `more` is spread last, so it can add a placeholder, a limit or a position on a page.
 */
const asked = (token: string, field_key: DocumentElementKey, assignee_id: number, more = {}) => ({
  token,
  type: DocumentElementType.Custom,
  field_key,
  assignee_id,
  ...more,
});

/**
 * The text below places these fields one by one, while the agreement lists them with
 * `Object.values`. Taking both from here keeps any field in the text from missing among the
 * elements.
 */
const rules = {
  pets: asked('pets', TextBox, ETHAN, { placeholder: 'Which, and how many', limit: 100 }),
  car: asked('car', TextBox, NAOMI, { placeholder: 'Make and color of your car', limit: 100 }),
  ethan: asked('ethan', Signature, ETHAN),
  ethanDay: asked('ethan-day', DateSigned, ETHAN),
  naomi: asked('naomi', Signature, NAOMI),
  naomiDay: asked('naomi-day', DateSigned, NAOMI),
};

const content = `<h2>House rules of Oak House</h2>
<h3>§ 1 Quiet hours</h3><p>Between 10 p.m. and 7 a.m. nobody plays music that can be heard next door.</p>
<h3>§ 2 Pets</h3><p>Small animals that live in a cage or a tank are welcome. All others need the written consent of the landlord.</p>
<p>Pets in the house: ${field(rules.pets)}</p>
<h3>§ 3 Parking</h3><p>The driveway holds one car: ${field(rules.car)}</p>
<table><tbody><tr><th><p>Signed by</p></th><th><p>Signature</p></th></tr>
<tr><td><p>Ethan Brooks</p></td><td><p>${field(rules.ethan)} ${field(rules.ethanDay)}</p></td></tr>
<tr><td><p>Naomi Brooks</p></td><td><p>${field(rules.naomi)} ${field(rules.naomiDay)}</p></td></tr></tbody></table>`;

/**
 * The size follows from the kind of field unless one is given, as for the two signatures that
 * share a line.
 */
const onPage = (
  page_number: number,
  left: number,
  top: number,
  key: DocumentElementKey,
  size = fieldSizes[key as keyof typeof fieldSizes]!,
) => ({
  page_number,
  ...positionOf({ left, top, ...size }),
});

/** Both tenants sign on one line. */
const half = { width: 80, height: 40.5 };

/**
 * Positions belong to the pages of the uploaded PDF. With a width of 80, Ethan's signature runs
 * from 54 to 134 and Naomi's starts at 138, so they don't overlap.
 */
const leaseFields = [
  asked('keys', TextBox, ETHAN, { placeholder: 'How many', limit: 20, ...onPage(2, 164, 216, TextBox) }),
  asked('read', Initials, ETHAN, onPage(2, 478, 720, Initials)),
  asked('signed-ethan', Signature, ETHAN, onPage(3, 54, 197, Signature, half)),
  asked('signed-naomi', Signature, NAOMI, onPage(3, 138, 197, Signature, half)),
  asked('signed-day', DateSigned, NAOMI, onPage(3, 312, 214, DateSigned)),
];

/** Cypress Townhome, of somebody who has signed. */
const SIGNED = { accountId: 2, lease_id: 11_701 };
/**
 * Looked up in the seeds of the tenancies, so the signer follows them. If no tenancy has this
 * unit, loading the module fails here.
 */
const TENANT = tenancies.find(({ units }) => units.includes(SIGNED.lease_id))!.contact_id;
const garden = asked('garden', Signature, TENANT);

/** Station Loft, into which Ethan moves next month. */
const MOVING = { accountId: 2, lease_id: 90_011 };
const station = asked('station', Signature, ETHAN);

/**
 * The order of the spreads decides: lease and pending status are defaults, which an agreement may
 * replace. The first two keep both, the third replaces both, the fourth just the lease. What
 * follows the agreement is the same for all four.
 */
export const agreementSeeds = seeds(agreements, (seeded) =>
  [
    { id: 1, name: 'House rules', source_type: DocumentSourceType.TextEditor, content, elements: Object.values(rules) },
    { id: 2, name: 'Lease agreement', source_type: DocumentSourceType.UploadedFile, content: '', elements: leaseFields },
    {
      ...SIGNED,
      id: 3,
      name: 'Care of the garden',
      source_type: DocumentSourceType.TextEditor,
      content: `<h2>Care of the garden</h2><p>The tenant waters the beds and mows the lawn from April to October.</p><p>${field(garden)}</p>`,
      elements: [garden],
      status: SignatureStatus.Signed,
    },
    {
      ...MOVING,
      id: 4,
      name: 'Lease of Station Loft',
      source_type: DocumentSourceType.TextEditor,
      content: `<h2>Lease of Station Loft</h2><p>The tenant pays the rent on the first day of each month, and keeps a renters insurance.</p><p>${field(station)}</p>`,
      elements: [station],
    },
  ].map((agreement): AgreementRow => ({
    ...LEASE,
    status: SignatureStatus.Pending,
    ...agreement,
    document_id: null,
    is_default_signature_enabled: false,
    can_review_files: false,
    created_at: seeded.time(-1),
    updated_at: instantOf(seeded.time(-1)),
  })),
);

/**
 * Signers hang on the lease, not on one agreement: rows 1 and 2 serve both agreements of Oak
 * House.
 */
export const signerSeeds = seeds(signers, (seeded) => [
  ...[ETHAN, NAOMI].map((contact_id, index) => ({ ...LEASE, id: index + 1, contact_id, signed_at: null })),
  { ...SIGNED, id: 3, contact_id: TENANT, signed_at: seeded.time(-1) },
  { ...MOVING, id: 4, contact_id: ETHAN, signed_at: null },
]);

/** The paper that came of it, with the signature. */
export const printing = job<null>('print a signed agreement', async (_payload, work) => {
  const { store } = work;
  const lease = store.find(leases, SIGNED.lease_id)!;
  const name = nameOf(store.find(clients, TENANT)!);
  // Initials are the capitals A to Z of the name, so "Ethan Brooks" would give "EB". The seeded
  // signer has a day but no stored pictures; passing the drawn ones under the same contact id puts
  // them on the paper.
  const drawn = { contactId: TENANT, signature: await writeByHand(name), initials: await writeByHand(name.replace(/[^A-Z]/g, '')) };
  const agreement = store.find(agreements, 3)!;
  // A job has no signed-in user, while printing and keeping papers need a call, so it acts as the
  // landlord of the lease.
  const call = callAs(work, { userId: lease.accountId, host: '' });
  keepPapers(call, lease, agreement, await printAgreement(call, lease, agreement, undefined, drawn));
  call.land();
});

/**
 * Due at the seeded time itself, so the paper isn't among the seeds but appears once the job has
 * run.
 */
export const printingSeeds = seeds(jobTable, [7400, 7409], (seeded) => [
  { id: 7400, name: printing.name, payload: null, due: millisecondsOf(seeded.time()) },
]);

/**
 * Belongs to agreement 2, whose text is empty because this PDF is its content. Owner and place
 * both have to name that agreement, and the place ends in the relation `uploaded_file`, under
 * which agreements look for it.
 */
export const agreementFileSeeds = seeds(files, [96_100, 96_109], (seeded) => [
  {
    id: 96_100,
    token: 'lease-agreement-2',
    accountId: LEASE.accountId,
    type: FileOther.DocumentUploadedPdf,
    position: 0,
    name: 'Lease agreement.pdf',
    ext: 'pdf',
    media: 'application/pdf',
    size: 42_000,
    created_at: seeded.time(-1),
    owner: { type: agreements.type, id: 2 },
    place: placeOf(agreements.type, 2, 'uploaded_file'),
    content: 'lease.pdf',
  },
]);

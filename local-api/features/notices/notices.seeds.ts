/*
 * Seeds three notices from two landlords to the same tenant: one merely told, one signed, one
 * waiting for a signature. Messages and files are seeded separately and point back to them by id,
 * so the ids and the times have to agree across the blocks.
 */
import { DocumentElementKey, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { MessageSystemType } from '@app/features/messenger/api/messenger-channel';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import { field } from '../documents/documents.seeds';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { leases } from '../leases/leases';
import { messages, threads } from '../messenger/threads';
import { type NoticeRow, notices } from './notices';
import { instantOf } from '../../core/time';

/** Landlords, and the tenant of both. */
const [OLIVIA, MARCUS, ETHAN] = [1, 2, 4];
/** As each of them knows him, and where he lives. */
const ofOlivia = { accountId: OLIVIA, tenant_id: 101, lease_id: 101 };
/**
 * The same tenant again, under the contact id and the lease of the other landlord.
 */
const ofMarcus = { accountId: MARCUS, tenant_id: 211, lease_id: 10_101 };
/** Marcus has told that in a conversation that is there already. */
const [WATER, SIGNED, OPEN] = [1, 2, 3];

/**
 * Each field is assigned to the contact id, not to the tenant's account.
 */
const asked = (token: string, field_key: DocumentElementKey, more = {}) => ({
  token,
  type: DocumentElementType.Custom,
  field_key,
  assignee_id: ofOlivia.tenant_id,
  ...more,
});
const phone = asked('phone', DocumentElementKey.TextBox, { placeholder: 'Where we reach you on that day', limit: 60 });
const signature = asked('signature', DocumentElementKey.Signature);
const day = asked('day', DocumentElementKey.DateSigned);

/**
 * The text embeds the same three objects that the open notice lists as its elements, so the tokens
 * in both places match.
 */
const entry = `<h2>Notice of entry</h2>
<p>Next Thursday between 9 a.m. and noon a technician looks at the heating, in the living room and in both bedrooms. Please leave the radiators free.</p>
<p>Nobody needs to be there. If you would like to be called before, name a number: ${field(phone)}</p>
<p>Read: ${field(signature)} ${field(day)}</p>`;

/**
 * Defaults come first, then what the entry says, then what holds for all three. property_id is
 * taken from the lease, so the two can't disagree. The signed notice was sent at -1.1 days and
 * signed at -1, a tenth of a day later.
 */
export const noticeSeeds = seeds(notices, (seeded) =>
  [
    { id: WATER, ...ofMarcus, name: 'Water is turned off', days: -20 },
    { id: SIGNED, ...ofOlivia, name: 'Smoke detectors', days: -1.1, status: SignatureStatus.Signed, signed_at: seeded.time(-1) },
    {
      id: OPEN,
      ...ofOlivia,
      name: 'Notice of entry',
      days: -0.9,
      status: SignatureStatus.Pending,
      content: entry,
      elements: [phone, signature, day],
    },
  ].map(({ days, ...notice }): NoticeRow => ({
    status: null,
    signed_at: null,
    content: '',
    elements: [],
    ...notice,
    receiver_id: ETHAN,
    property_id: seeded.by(leases, 'id', notice.lease_id)[0]!.property_id,
    source_type: DocumentSourceType.TextEditor,
    document_id: null,
    is_default_signature_enabled: false,
    created_at: seeded.time(days),
    updated_at: instantOf(seeded.time(days)),
  })),
);

/**
 * Gives messages 190 and 191, for the signed and the open notice. Their times repeat those of the
 * notices, -1.1 and -0.9. The thread between the two people must be seeded already, or the lookup
 * fails.
 */
export const noticeMessages = seeds(messages, [190, 199], (seeded) => {
  const thread_id = seeded.by(threads, 'people', OLIVIA).find(({ people }) => people.includes(ETHAN))!.id;
  return [SIGNED, OPEN].map((notice_id, index) => ({
    id: 190 + index,
    thread_id,
    notice_id,
    sender_id: OLIVIA,
    body: '',
    system_type: MessageSystemType.Notice,
    created_at: seeded.time(index ? -0.9 : -1.1),
  }));
});

/**
 * Papers take 96_200 plus the notice id, here 96_201 and 96_202, and the pictures 96_205 and
 * 96_206. A paper for a notice with id 5 would collide with the first picture.
 */
export const noticeFileSeeds = seeds(files, [96_200, 96_209], (seeded) => {
  const paper = (id: number, name: string, content: string, accountId: number, days: number) => ({
    id: 96_200 + id,
    token: `notice-${id}`,
    accountId,
    type: FileOther.DocumentFile,
    position: 0,
    name: `${name}.pdf`,
    ext: 'pdf',
    media: 'application/pdf',
    size: 24_000,
    created_at: seeded.time(days),
    owner: { type: notices.type, id },
    place: placeOf(notices.type, id, 'file'),
    content,
  });
  const plan = (id: number, type: string, ownerId: number) => ({
    id,
    token: `notice-plan-${id}`,
    accountId: OLIVIA,
    type: FileOther.Message,
    position: 0,
    name: 'Living room.jpg',
    ext: 'jpg',
    media: 'image/jpeg',
    size: 84_000,
    created_at: seeded.time(-0.9),
    owner: { type, id: ownerId },
    place: placeOf(type, ownerId, 'files'),
    ...drawnContent('room', [0, OPEN], FileOther.Message),
  });
  // The signed paper belongs to the tenant and dates from the signing. The open notice has no
  // paper yet. Its picture is there twice, once for the notice and once for message 191, which
  // tells of it.
  return [
    paper(WATER, 'Water is turned off', 'water.pdf', MARCUS, -20),
    paper(SIGNED, 'Smoke detectors', 'signed-notice.pdf', ETHAN, -1),
    plan(96_205, notices.type, OPEN),
    plan(96_206, messages.type, 191),
  ];
});

/*
 * Stores for each account a pair of pictures, signature and initials, and hands them out to
 * whatever is signed. A request passes from sign through pictureOf, which checks the input and
 * gets the signature from a drawing or a typed name, to keep, which files both pictures and points
 * the account's row at them. The job reaches keep without a request. Readers go through
 * signatureFiles, which gives both pictures or nothing.
 */
import sharp from 'sharp';
import { UserRole } from '@app/core/user/user-role';
import { SignatureLimits, type StoredSignature } from '@app/features/documents/template/api/signature';
import { hasOnlyNameCharacters } from '@app/ui/forms/validation/validators/text-rules';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import type { Frozen } from '../../core/declaration';
import { invalid } from '../../core/errors';
import { job, routes, seeds, table } from '../../core/feature';
import { maybe, type Sent, text, yesNo } from '../../core/fields';
import { demandOneself } from '../../core/personal';
import type { Row } from '../../core/store';
import { jobTable } from '../../core/tables';
import type { Work } from '../../core/work';
import { type FileRow, addFile, files, findFile, recordOf } from '../files/stored-files';
import { writeByHand } from './handwriting';
import { millisecondsOf } from '../../core/time';

/** One for each account, whoever of its team has made it. */
interface Signature extends Row {
  accountId: number;
  /** Ids of files. */
  signature: number;
  initials: number;
}

/**
 * Belongs to a user, unlike the signature, which belongs to the account.
 */
interface Consent extends Row {
  userId: number;
  at: string;
}

const signatures = table<Signature>('signature');
const consents = table<Consent>('signature_consent');

/**
 * The whole address must match: PNG or JPEG in base64, with the data as the one captured group.
 */
const DRAWN = /^data:image\/(?:png|jpeg);base64,([\w+/=]+)$/;
/**
 * A drawing of 2000 by 2000 pixels is just within it.
 */
const MOST_PIXELS = 4_000_000;

const own = ({ store, me }: Call): Signature | undefined => store.by(signatures, 'accountId', me.accountId)[0];

/** The two pictures of the caller's account. */
export function signatureFiles(call: Call): Record<keyof StoredSignature, FileRow> | undefined {
  const row = own(call);
  const [signature, initials] = [call.store.find(files, row?.signature), call.store.find(files, row?.initials)];
  return signature && initials && { signature, initials };
}

export function tellSignature(call: Call): Frozen<StoredSignature> | object {
  const stored = signatureFiles(call);
  return stored ? { signature: recordOf(call, stored.signature), initials: recordOf(call, stored.initials) } : {};
}

/** A picture of a signature, for whatever is signed. */
export const keepPicture = (work: Work, accountId: number, name: string, content: Buffer): FileRow =>
  addFile(work, content, { accountId, type: FileOther.Signature, name: `${name}.png`, ext: 'png', media: 'image/png' });

function keep(work: Work, accountId: number, initials: string, [drawn, typed]: readonly [Buffer, Buffer]): void {
  const made = {
    signature: keepPicture(work, accountId, 'Signature', drawn).id,
    initials: keepPicture(work, accountId, initials, typed).id,
  };
  // An existing row is changed instead of being joined by a second one, since own reads just the
  // first.
  const [row] = work.store.by(signatures, 'accountId', accountId);
  if (row) work.store.change(signatures, row.id, made);
  else work.store.add(signatures, { accountId, ...made });
}

async function readDrawing(call: Call, address: string | null | undefined): Promise<Buffer> {
  // A pad that could not load the stored signature gives its address back: it stays as it is.
  // Another window may have stored a newer one since.
  const stored = findFile(call, /\/files\/([\w-]+)\?/.exec(address ?? '')?.[1]);
  // A stored picture is taken over if it is a signature of the caller's account. Another file
  // address goes on to DRAWN, does not match and is refused.
  if (stored?.type === FileOther.Signature && stored.accountId === call.me.accountId) return readContent(call, stored.content)!;
  const content = DRAWN.exec(address ?? '')?.[1];
  if (!content) throw invalid({ dataUrl: 'Draw your signature.' });
  // JPEG input comes out as PNG too, in line with the name and media type that keepPicture gives
  // each file.
  return sharp(Buffer.from(content, 'base64'), { limitInputPixels: MOST_PIXELS })
    .png()
    .toBuffer()
    .catch(() => {
      // Too many pixels end here as well, as sharp rejects such an image.
      throw invalid({ dataUrl: 'This drawing is damaged. Please draw it again.' });
    });
}

export const signatureFields = {
  initials: text(SignatureLimits.MAX_INITIALS_LENGTH),
  is_draw: yesNo,
  dataUrl: maybe(text(3_000_000)),
  confirm_name: maybe(text(SignatureLimits.MAX_NAME_LENGTH)),
};

/** As it was drawn or typed. */
export function pictureOf(call: Call, { initials, is_draw, dataUrl, confirm_name }: Sent<typeof signatureFields>): Promise<Buffer> {
  demandOneself(call, 'signature');
  if (!is_draw && !confirm_name) throw invalid({ confirm_name: 'Required field' });
  // The initials are checked either way, the name just when it is typed; the line above has made
  // sure that it is there.
  for (const [field, words] of Object.entries({ initials, ...(!is_draw && { confirm_name }) })) {
    if (!hasOnlyNameCharacters(words!)) throw invalid({ [field]: 'May only contain latin characters, numeric, dash, dots, apostrophe.' });
  }
  return is_draw ? readDrawing(call, dataUrl) : writeByHand(confirm_name!);
}

async function sign(call: Call) {
  const sent = call.body(signatureFields);
  const drawn = await pictureOf(call, sent);
  // Both pictures are ready before keep runs, so a failure in making either leaves the stored pair
  // as it was. The initials go through writeByHand even when the signature was drawn.
  keep(call, call.me.accountId, sent.initials, [drawn, await writeByHand(sent.initials)]);
  return tellSignature(call);
}

interface Typed {
  readonly accountId: number;
  readonly name: string;
  readonly initials: string;
}

/** For a demonstration account that has signed before. */
export const signing = job<Typed>('sign by hand', async ({ accountId, name, initials }, work) =>
  keep(work, accountId, initials, [await writeByHand(name), await writeByHand(initials)]),
);

/**
 * The pictures themselves are not seeded: the job makes them when it runs.
 */
export const signatureSeeds = seeds(jobTable, [800, 809], (seeded) => [
  {
    id: 800,
    name: signing.name,
    payload: { accountId: 2, name: 'Marcus Reed', initials: 'MR' },
    due: millisecondsOf(seeded.time()),
  },
]);

export const signatureRoutes = routes((api) => {
  // The 4 megabytes leave room for a dataUrl of 3,000,000 characters, about 3 MB in base64,
  // besides the other fields.
  const access = { isPersonal: 'signature', megabytes: 4 } as const;
  const landlord = { ...access, roles: [UserRole.Landlord, UserRole.LandlordAdmin] };
  api.get('/landlord/settings/signature', { ...landlord, section: 'templates' }, tellSignature);
  api.post('/landlord/settings/signature', landlord, (call) => {
    // It stands in whatever the landlord signs: only who writes their documents may give it.
    if (!call.may('templates', 'create')) call.demand('templates', 'edit');
    return sign(call);
  });
  api.post('/landlord/settings/signature/term', landlord, ({ store, me, now }) => {
    // A second consent by the same user changes nothing, so the time of the first one stays.
    if (!store.by(consents, 'userId', me.id).length) store.add(consents, { userId: me.id, at: now });
  });
  api.post('/tenant/settings/signature', { ...access, roles: [UserRole.Tenant] }, sign);
});

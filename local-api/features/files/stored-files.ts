import { createHmac, randomUUID } from 'node:crypto';
import type { CropArea, StoredFile } from '@app/core/model/stored-file';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { keepContent } from '../../core/data';
import type { Frozen } from '../../core/declaration';
import { type Resource, dependents, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { MILLISECONDS_PER_HOUR } from '../../core/time';
import type { Work } from '../../core/work';
import { isPicture } from './file-formats';
import { privateFiles, sealedFiles } from './file-owner.part';

interface Rendition {
  /** Names what `readContent` gives. */
  readonly content: string;
  readonly width: number;
  readonly height: number;
}

export interface FileRow extends Row {
  readonly token: string;
  /** Of whoever has sent it. */
  readonly accountId: number;
  /** Who has sent it, or asked for it. Nobody has one that a route alone gives out. */
  readonly userId?: number;
  readonly type: number;
  readonly name: string;
  readonly ext: string;
  readonly size: number;
  readonly created_at: string;
  /** As browsers name its kind. */
  readonly media: string;
  readonly content: string;
  /** Of pictures. */
  readonly sizes?: Readonly<Record<string, Rendition>>;
  readonly crop_area?: Readonly<Record<string, CropArea>>;
  readonly processing?: StoredFile['processing'];
  /** The row to which it belongs. Until a form that names the file is saved, there is none. */
  readonly owner?: { readonly type: string; readonly id: number };
  /** What it is there, as `placeOf` names it. */
  readonly place?: string;
  readonly position: number;
}

export const files = table<FileRow>('file');

/** Made here, and uploaded by nobody. */
export const addFile = (
  work: Work,
  content: Buffer,
  file: Pick<FileRow, 'accountId' | 'ext' | 'media' | 'name' | 'type' | 'userId'>,
): FileRow =>
  work.store.add(files, {
    ...file,
    token: randomUUID(),
    size: content.length,
    created_at: work.now,
    content: keepContent(work, content),
    position: 0,
  });

export const findFile = ({ store }: Work, token: unknown): FileRow | undefined =>
  typeof token === 'string' ? store.by(files, 'token', token)[0] : undefined;

export interface Holder {
  readonly resource: Resource;
  readonly row: Row;
}

/** The record that clients know. The paints and insurances of a house, for example, are parts of it. */
export function holderOf({ registry, store }: Work, type: string, id: number): Holder | undefined {
  const resource = registry.byType(type);
  const row = store.find<Row>({ type }, id);
  if (!row || resource) return row && { resource: resource!, row };
  for (const { of, table: part, key } of registry.of(dependents)) {
    const ownerId = part.type === type && row[key as 'id'];
    if (ownerId) return holderOf({ registry, store } as Work, of, ownerId);
  }
  return undefined;
}

export const isSealed = (call: Call, { resource, row }: Holder): boolean =>
  call.registry.of(sealedFiles).some(({ type, isSealed }) => type === resource.type && isSealed(row, call));

/** Without its file, an uploaded template would be none. Another file may take its place. */
export const isNeeded = ({ owner, type }: FileRow): boolean => !!owner && type === FileOther.DocumentUploadedPdf;

export const isPrivate = ({ registry }: Pick<Work, 'registry'>, { owner }: FileRow): boolean =>
  !!owner && registry.of(privateFiles).some(({ type }) => type === owner.type);

/** One that no record shows is open to whoever has it, and not to the rest of the team. */
export const isOwn = ({ me }: Call, { accountId, owner, userId = owner && accountId }: FileRow): boolean => userId === me.id;

const [SECONDS_PER_DAY, TEN_MINUTES] = [86_400, 600];

/** Whoever has it sees the file, and nobody a day later. All of an hour are alike, so that browsers keep what they have shown. */
function proofOf(work: Work, file: FileRow): string {
  const { data, time } = work;
  const { token } = file;
  const until = isPrivate(work, file)
    ? Math.floor(time / 1000) + TEN_MINUTES
    : Math.floor(time / MILLISECONDS_PER_HOUR) * 3600 + SECONDS_PER_DAY;
  return `until=${until}&proof=${sign(token, until, data.secret)}`;
}

export const isProven = ({ data, time }: Work, token: string, until: unknown, proof: unknown): boolean =>
  Number(until) * 1000 > time && proof === sign(token, Number(until), data.secret);

const sign = (token: string, until: number, secret: string): string =>
  createHmac('sha256', secret).update(`file ${token} ${until}`).digest('base64url').slice(0, 24);

/** As clients know it. `origin` is the address of the API, as they have it. */
export function tellFile(work: Work, file: FileRow, origin: string): Frozen<StoredFile> {
  const { id, token, type, name, ext, size, created_at, media, sizes, crop_area, processing } = file;
  const proof = proofOf(work, file);
  const told = Object.entries(sizes ?? {}).map(([key, { content, width, height }]) => {
    // A picture that is cut anew gets a new address, or browsers would go on showing the old one.
    return [key, { url: `${origin}/files/${token}/${key}?cut=${content.slice(0, 4)}&${proof}`, width, height }];
  });
  return {
    id,
    token,
    type,
    name,
    ext,
    size,
    created_at,
    base_name: name.replace(/(.)\.[^.]+$/, '$1'),
    sender_id: file.accountId,
    file_url: `${origin}/files/${token}?${proof}`,
    is_image: isPicture(media),
    sizes: sizes ? Object.fromEntries(told) : null,
    crop_area: crop_area ?? null,
    processing: processing ?? null,
    cannot_remove: false,
  };
}

export const recordOf = (call: Call, file: FileRow): Frozen<StoredFile> => tellFile(call, file, call.origin);

/*
 * Answers the routes for files: upload, rename, sort, crop, delete and serve. `store` checks an
 * upload, keeps its content and adds a row that points to it; for pictures the row also lists each
 * rendered size, and videos get their state later from the `processing` job. Whatever changes a
 * file goes through `own` first, which finds out whether the user may. `serve` has no signed-in
 * user to rely on and goes by the proof in the address instead. Rows hold only the names of
 * contents, so bytes are read through `contentOf` or `readContent`.
 */
import { randomUUID } from 'node:crypto';
import type { CropArea } from '@app/core/model/stored-file';
import { FileEvent, FileProcessingState } from '@app/ui/services/media/file-processing-state';
import { FileOther } from '@app/ui/services/media/file-other';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { uploadExtensions } from '@app/ui/services/media/upload-extensions';
import { VideoType } from '@app/ui/services/media/video-type';
import type { Call } from '../../core/call';
import { keepContent, readContent } from '../../core/data';
import { Refusal, forbidden, invalid, notFound, unanswered } from '../../core/errors';
import { job, routes } from '../../core/feature';
import { choice, file as fileField, list, number, numbersOf, optional, text, whole } from '../../core/fields';
import { isStaff } from '../../core/user';
import { configuration } from '../configuration/configuration.part';
import { contentOf } from './drawn-pictures';
import { fileKeepers, uploadCheck } from './file-owner.part';
import { formatOf, isPicture, safeHeaders } from './file-formats';
import { MOST_MEGAPIXELS, type Picture, TooLarge, cleaned, rendered, sizesOf } from './pictures';
import { partOf } from './ranges';
import {
  type FileRow,
  files,
  findFile,
  holderOf,
  isNeeded,
  isOwn,
  isPrivate,
  isProven,
  isSealed,
  recordOf,
  tellFile,
} from './stored-files';
import { keepTextPicture, textPicture } from './text-pictures';
import { checkPdf } from './uploaded-pdf';
import { isPlayable } from './videos';

const MOST_MEGABYTES = 10;

const OF_STAFF: readonly number[] = [FileOther.CategoryPicture, FileOther.CompanyMedia];

/** A name is a text that people read, and never a path. */
const nameOf = (sent: File): string => sent.name.replace(/^.*[/\\]/s, '').replace(/\p{Cc}/gu, '') || 'file';

/**
 * The order matters: all that can refuse the upload comes before the content is kept and the row
 * is added, so a refused file leaves no row.
 */
async function store(call: Call) {
  const type = Number(call.query['type']);
  const sent = call.body({ file: fileField }).file;
  // Exactly 10 megabytes, or 10,485,760 bytes, still pass; one byte more gets 413.
  if (sent.size > MOST_MEGABYTES * 1024 * 1024) {
    throw new Refusal(413, { message: `The upload max size is ${MOST_MEGABYTES} mb or less per file` });
  }
  // Pictures within texts part ways here. Only the size limit above holds for both, so a check
  // that they need as well has to stand before this line.
  if (call.query['parent_id'] !== undefined) return keepTextPicture(call, sent);
  for (const { check } of call.registry.of(uploadCheck)) check(call, sent.size);

  const allowed = uploadExtensions(type);
  if (!allowed.length) throw unanswered(`files of type ${type}`);
  if (OF_STAFF.includes(type) && !isStaff(call.me)) throw forbidden();
  const name = nameOf(sent);
  const content = Buffer.from(await sent.arrayBuffer());
  // The extension comes from the content and not from the name: a PNG called "plan.jpg" is kept as
  // png, and is measured as such against the allowed ones.
  const format = formatOf(name, content);
  if (!format || !allowed.includes(format.ext)) {
    throw invalid({ file: `${name} is none of these kinds of files: ${allowed.join(', ')}.` });
  }
  if (type === FileOther.DocumentUploadedPdf) await checkPdf(name, content);
  const held = isPicture(format.type) ? await keepPicture(call, content, type, name) : { content: keepContent(call, content) };
  const isVideo = !!VideoType[type];
  // `size` counts the bytes that were sent, though a picture is kept in its cleaned form. No owner
  // is set here; until the file has one, `own` goes by `isOwn`.
  const row = call.store.add(files, {
    token: randomUUID(),
    accountId: call.me.accountId,
    userId: call.me.id,
    type,
    name,
    ext: format.ext,
    size: content.length,
    created_at: call.now,
    media: format.type,
    position: 0,
    ...held,
    ...(isVideo && { processing: FileProcessingState.InProgress }),
  });
  // The job gets ids instead of the row, because the row may be changed or gone by the time it
  // runs.
  if (isVideo) call.later(processing, 0.05, { id: row.id, userId: call.me.id, origin: call.origin });
  return recordOf(call, row);
}

async function keepPicture(call: Call, content: Buffer, type: number, name: string): Promise<Pick<FileRow, 'content' | 'sizes'>> {
  // All sizes are rendered before the first is kept, so a damaged picture leaves nothing behind.
  const kept = keepSizes(call, await openPicture(content, type, name));
  return { content: kept[ImageSize.Original]!.content, sizes: kept };
}

async function openPicture(content: Buffer, type: number, name: string): Promise<Record<string, Picture>> {
  try {
    const original = await cleaned(content);
    // The sizes are made from the cleaned original, so they hold nothing that the cleaning took
    // out.
    return { [ImageSize.Original]: original, ...(await rendered(original, type)) };
  } catch (error) {
    // Only this error has a message of its own. Whatever else goes wrong while opening counts as
    // damage, and its own text goes along as the second argument.
    if (error instanceof TooLarge)
      throw invalid({ file: `${name} is too large. Pictures can have ${MOST_MEGAPIXELS} megapixels at most.` });
    throw invalid({ file: `${name} is damaged and can't be opened.` }, (error as Error).message);
  }
}

const keepSizes = (call: Call, pictures: Readonly<Record<string, Picture>>): NonNullable<FileRow['sizes']> =>
  Object.fromEntries(
    Object.entries(pictures).map(([key, { content, width, height }]) => [key, { content: keepContent(call, content), width, height }]),
  );

interface Processed {
  readonly id: number;
  readonly userId: number;
  readonly origin: string;
}

/** What a browser can play stays as it is. */
export const processing = job<Processed>('process a video', ({ id, userId, origin }, work) => {
  const video = work.store.find(files, id);
  const content = video && readContent(work, video.content);
  // Deleted before its turn: nobody is told. A row whose content is missing goes on, and ends as
  // failed.
  if (!video) return;
  const state = content && isPlayable(content) ? FileProcessingState.Finished : FileProcessingState.Failed;
  // The row is changed first, so the message carries the new state.
  const file = tellFile(work, work.store.change(files, id, { processing: state }), origin);
  work.emit(`private-user.${userId}`, FileEvent.Processed, { file });
});

/** The file, if this user may change it. */
function own(call: Call, file: FileRow | undefined): FileRow {
  const holder = file?.owner && holderOf(call, file.owner.type, file.owner.id);
  // Colleagues look after the same records.
  const isOfStaff = !!holder && OF_STAFF.includes(file!.type) && isStaff(call.me);
  // Without a holder the file must be the user's own; with one, it must be of the same account, or
  // company material in the hands of staff. A file of others gets the same 404 as a missing one,
  // so the answer doesn't tell that it exists.
  if (!file || !(isOfStaff || file.accountId === call.me.accountId) || !(holder || isOwn(call, file))) {
    throw notFound('There is no such file.');
  }
  // The holder's own rules come on top: the section's right to edit, if it has one, then each
  // keeper of this table, and last the seal, which stops even those who may edit.
  if (holder) {
    const { resource, row } = holder;
    call.row(resource, row.id);
    if (resource.section) call.demand(resource.section, 'edit');
    for (const { demand, type } of call.registry.of(fileKeepers)) if (type === resource.type) demand(row, call);
    if (isSealed(call, holder)) throw forbidden('This file belongs to something that was signed, and stays as it is.');
  }
  return file;
}

function rename(call: Call) {
  const { id, ext } = own(call, call.store.find(files, call.id));
  const { base_name } = call.body({ base_name: text(200) });
  // The extension is put back from the row, so renaming can't change what a file passes for: "a/b"
  // for a PDF becomes "a b.pdf".
  return recordOf(call, call.store.change(files, id, { name: `${base_name.replace(/[/\\\p{Cc}]/gu, ' ').trim()}.${ext}` }));
}

function remove(call: Call): void {
  const file = own(call, findFile(call, call.asked.params['token']));
  if (isNeeded(file)) throw forbidden('This file belongs to a template. Choose another one there, or delete the template.');
  call.store.remove(files, file.id);
}

function sort(call: Call): void {
  const { ids } = call.body({ ids: list(whole(1, Infinity)) });
  // Every file is checked before the first one moves, so a single foreign id refuses the whole
  // order. The ids [7, 3] put file 7 at position 0 and file 3 at 1.
  const sorted = ids.map((id) => own(call, call.store.find(files, id)));
  sorted.forEach(({ id }, position) => call.store.change(files, id, { position }));
}

async function crop(call: Call) {
  // Files that aren't pictures have no sizes, and end in the 404 below.
  const { id, type, sizes = {} } = own(call, findFile(call, call.asked.params['token']));
  const original = sizes[ImageSize.Original];
  const content = original && (await contentOf(call, original));
  if (!content) throw notFound('There is no such picture.');
  const side = number(0, 100_000);
  // Only sizes that this type really has are accepted, for the siblings as well.
  const known = choice(Object.keys(sizesOf(type)));
  const {
    x,
    y,
    x2,
    y2,
    size,
    siblings = [],
  } = call.body({
    x: side,
    y: side,
    x2: side,
    y2: side,
    w: side,
    h: side,
    size: known,
    siblings: optional(list(known)),
  });
  // The corner is kept at least one pixel inside. In a picture 1500 wide, x 1400.4 and x2 1600
  // give left 1400 and width 100.
  const [left, top] = [Math.min(Math.round(x), original.width - 1), Math.min(Math.round(y), original.height - 1)];
  const part = {
    left,
    top,
    width: Math.min(Math.round(x2), original.width) - left,
    height: Math.min(Math.round(y2), original.height) - top,
  };
  // Happens when the second corner is not to the right of and below the first, after rounding.
  if (part.width < 1 || part.height < 1) throw invalid({}, 'Choose a part of the picture.');
  const names = [size, ...siblings];
  // Cut from the original each time, so a second crop can bring back what the first one left out.
  const cut = keepSizes(call, await rendered({ ...original, content }, type, names, part));
  const area: CropArea = { x, y, x2, y2 };
  // Somebody may have deleted it meanwhile.
  const row = own(call, call.store.find(files, id));
  // Merged into what the row has now, so sizes that weren't named keep their picture and their
  // area.
  return recordOf(
    call,
    call.store.change(files, id, {
      sizes: { ...row.sizes, ...cut },
      crop_area: { ...row.crop_area, ...Object.fromEntries(names.map((name) => [name, area])) },
    }),
  );
}

/** What a browser may open in the page's place; all others are saved. */
const SHOWN = /^(image|video)\/|^application\/pdf$/;

async function serve(call: Call): Promise<Buffer> {
  const inText = textPicture(call);
  if (inText) {
    // Kept for a year without asking again, which holds only as long as the content of such an
    // address never changes.
    Object.assign(call.answerHeaders, {
      ...safeHeaders(inText.type),
      'content-type': inText.type,
      'cache-control': 'private, max-age=31536000, immutable',
    });
    return inText.content;
  }
  const { token = '', size } = call.asked.params;
  const { until, proof, cut: _cut } = call.query;
  // A missing or wrong proof counts as no file at all, so both get the same 404.
  const file = isProven(call, token, until, proof) ? findFile(call, token) : undefined;
  // The size comes from the address. A map knows only its own entries, while a plain object would
  // also answer to inherited names such as "constructor".
  const found = size ? new Map(Object.entries(file?.sizes ?? {})).get(size) : file;
  const content = found && (await contentOf(call, found));
  if (!content) throw notFound('There is no such file.');
  // Set only once the content is found, so that a 404 carries none of these. Each size but the
  // original is WebP, whatever was uploaded.
  Object.assign(call.answerHeaders, {
    ...safeHeaders(file!.media),
    'content-type': size && size !== ImageSize.Original ? 'image/webp' : file!.media,
    'content-disposition': `${SHOWN.test(file!.media) ? 'inline' : 'attachment'}; filename*=UTF-8''${encodeURIComponent(file!.name)}`,
    // Pictures are shown again and again; a document is asked for each time, so that its address ends when it should.
    'cache-control': isPrivate(call, file!) ? 'no-store' : size ? 'private, max-age=3600' : 'private, no-cache',
  });
  return partOf(call, content);
}

/** Kinds of files that take the same extensions, each with a type that stands for them. */
const KINDS = {
  image: ImageType.UserAva,
  video: VideoType.Workorder,
  pdf: FileOther.DocumentUploadedPdf,
  favicon: FileOther.DomainFavicon,
  spreadsheet: FileOther.Import,
  file: FileOther.Message,
};

export const fileConfiguration = configuration(() => {
  const kinds = Object.entries(KINDS).map(([kind, type]) => [kind, uploadExtensions(type)] as const);
  const types = [...numbersOf(ImageType), ...numbersOf(VideoType), ...numbersOf(FileOther)];
  // Lists are compared as joined text, so the same extensions in another order don't match. The
  // first kind wins, and a type that matches none has no kind.
  const kindOf = (type: number) => kinds.find(([, extensions]) => `${extensions}` === `${uploadExtensions(type)}`)?.[0];
  return {
    files: {
      upload_max_size: MOST_MEGABYTES,
      rules: Object.fromEntries(types.map((type) => [type, { type: kindOf(type) }])),
      types: Object.fromEntries(kinds),
    },
  };
});

export const fileRoutes = routes((api) => {
  // One that is a little larger is still read, to say so.
  api.post('/files', { megabytes: 2 * MOST_MEGABYTES }, store);
  // This path would also fit `/files/:token`, so it stands ahead of it. Only the measures go out,
  // not how a size is cut.
  api.get('/files/sizes', (call) => {
    const type = Number(call.query['type']);
    return Object.fromEntries(Object.entries(sizesOf(type)).map(([key, { width, height }]) => [key, { width, height }]));
  });
  api.put('/files/sorting', sort);
  api.put('/files/crop/:token', crop);
  api.put('/files/:id', rename);
  api.delete('/files/token/:token', remove);
  // Open to those who haven't signed in, since an image element sends only the address. `serve`
  // therefore has to check the proof itself.
  api.get('/files/:token', { open: true }, serve);
  api.get('/files/:token/:size', { open: true }, serve);
});

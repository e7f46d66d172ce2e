/*
 * Serves the list of files, their statistics, deletion of several files and their export as one
 * zip archive. Deleting and exporting both begin with chosen, which turns the tokens sent into
 * rows the user can see or fails as a whole. Deletion then happens within the request, whereas an
 * export only starts a job there. That job gets file ids, reads the contents one after the other,
 * reports its progress and stores the archive as a new file.
 */
import { setImmediate } from 'node:timers/promises';
import { UserRole } from '@app/core/user/user-role';
import { type ExportRecord, ExportableType } from '@app/features/exports/api/export-record';
import { Zip, ZipPassThrough } from 'fflate';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { listDocument } from '../../core/document';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { list, maybe, text, yesNo } from '../../core/fields';
import { type ExportTask, exportJob, startExport, tellExport } from '../exports/kept-exports';
import { contentOf } from '../files/drawn-pictures';
import { fileLoss } from '../files/file-owner.part';
import { type FileRow, addFile, files, findFile } from '../files/stored-files';
import { statistics } from './allowance';
import { listedFiles, mayDelete } from './listed-files';

const MOST = 500;
/**
 * Bounds one request to 500 tokens of at most 100 characters.
 */
const tokens = list(text(100), MOST);

/** All of them, or none. */
function chosen(call: Call, sent: readonly string[]): FileRow[] {
  if (!sent.length) throw invalid({ tokens: 'Required field' });
  // The set drops repeated tokens, so no file is removed or packed twice, and keeps the order in
  // which they were sent.
  return [...new Set(sent)].map((token) => {
    const file = findFile(call, token);
    // An unknown token and a file the user can't see give the same answer, so nobody learns from
    // it that a file exists.
    if (!file || !call.sees(listedFiles, file)) throw notFound('Some of these files are no longer there. Please reload the page.');
    return file;
  });
}

function deleteAll(call: Call): void {
  const found = chosen(call, call.body({ tokens }).tokens);
  // Every file is checked before the first is removed. With the check inside the loop below, a
  // refusal could come after some files were gone.
  const kept = found.find((file) => !mayDelete(file, call));
  if (kept) throw forbidden(`"${kept.name}" can't be deleted: it was signed, or others have sent it.`);
  for (const { id } of found) call.store.remove(files, id);
  // Keyed by type and id, so a record that loses three files is told once. The owner is there
  // because isListed leaves out files without one.
  const owners = new Map(found.map(({ owner }) => [`${owner!.type} ${owner!.id}`, owner!]));
  for (const { type, id } of owners.values()) {
    // Told after the removal, so that whoever reacts finds the files already gone from the store.
    for (const loss of call.registry.of(fileLoss)) if (loss.type === type) loss.tell(call.store.find({ type }, id)!, call);
  }
}

/**
 * Carries ids and not rows, so the job looks up each file when its turn comes.
 */
interface Packed extends ExportTask {
  readonly fileIds: readonly number[];
}

const archive = { name: 'files', ext: 'zip' };

/** "Photo.jpg", "Photo (2).jpg": many files have the same name. */
function nameIn(names: Set<string>, { name }: FileRow): string {
  let own = name;
  // Numbers are put before the extension: "Front.jpg" becomes "Front (2).jpg", and "notes" becomes
  // "notes (2)". Each try starts from the original name, so numbers don't pile up. Names are
  // compared in lower case, since "a.jpg" and "A.jpg" would collide on some disks.
  for (let count = 2; names.has(own.toLowerCase()); count++) own = name.replace(/(\.[^.]*)?$/, ` (${count})$1`);
  names.add(own.toLowerCase());
  return own;
}

export const packing = exportJob<Packed>('pack files', async (task, work) => {
  const { fileIds } = task;
  const call = callAs(work, task);
  const parts: Uint8Array[] = [];
  // ZipPassThrough hands over its output synchronously, so all parts are here once end has
  // returned.
  const zip = new Zip((error, part) => {
    if (error) throw error;
    parts.push(part);
  });
  const names = new Set<string>();
  for (const [index, fileId] of fileIds.entries()) {
    // Somebody may have deleted it meanwhile.
    const file = work.store.find(files, fileId);
    const content = file && (await contentOf(work, file));
    // A file without content is skipped before nameIn is called, so it doesn't use up a name.
    if (!content) continue;
    // Pictures, videos and documents are packed already.
    const entry = new ZipPassThrough(nameIn(names, file));
    zip.add(entry);
    entry.push(content, true);
    // Counts from the index, so three files report 0, 33 and 66. The call after the loop tells the
    // end, together with the stored file.
    tellExport(work, task, { percent: Math.floor((index / fileIds.length) * 100) });
    // Lets the event loop serve other requests between two files.
    await setImmediate();
  }
  // Writes the directory of the archive, without which it can't be opened, so it must come before
  // the parts are joined.
  zip.end();
  const made = { accountId: call.me.accountId, type: 0, name: 'files.zip', ext: archive.ext, media: 'application/zip' };
  tellExport(work, task, {}, addFile(work, Buffer.concat(parts), made));
});

function pack(call: Call): { export: ExportRecord } {
  const sent = call.body({ tokens, is_owner_agreement: maybe(yesNo) });
  // What the user may see is checked here, within the request. The job itself doesn't check it
  // again.
  const fileIds = chosen(call, sent.tokens).map((file) => file.id);
  return { export: startExport(call, { exportable_type: ExportableType.FileExport, ...archive }, packing, { fileIds }) };
}

/**
 * Shared by all four routes. The two posts add the action they need within the section.
 */
const access = {
  section: 'file_manager',
  roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Tenant, UserRole.Owner, UserRole.Professional],
};

export const fileManagerRoutes = routes((api) => {
  api.get('/files', access, (call) => listDocument(call, listedFiles));
  api.get('/files/statistics', access, statistics);
  api.post('/files/bulk_delete', { ...access, action: 'delete' }, deleteAll);
  api.post('/files/export', { ...access, action: 'view' }, pack);
});

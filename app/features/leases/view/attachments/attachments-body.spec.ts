/*
 * Checks that the request body for attachments has only the sets that differ from the stored ones,
 * and that shared files of other kinds are left out of it.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import { FileOther } from '@app/ui/services/media/file-other';
import { getAttachmentsBody } from './attachments-body';

/**
 * Token and type are all that the function reads, so the cast stands in for the rest of a stored
 * file.
 */
const file = (token: string, type = FileOther.Leases) => ({ token, type }) as StoredFile;
const [rules, plan, agreement, note] = [
  file('rules'),
  file('plan'),
  file('agreement', FileOther.Note),
  file('note', FileOther.LeasesFilePrivate),
];
const stored = { files: [rules, agreement], files_private: [note] };

// The last case keeps the number of files at two, so a comparison of lengths alone would miss it:
// `plan` is not among the stored tokens, which makes the set changed, and `agreement` is then
// dropped for its type.
it.each([
  ['nothing', stored, {}],
  ['a new shared file, without those of other kinds', { ...stored, files: [rules, agreement, plan] }, { files_shared: [rules, plan] }],
  ['a removed private one', { ...stored, files_private: [] }, { files_private: [] }],
  ['one that has taken the place of another', { ...stored, files: [agreement, plan] }, { files_shared: [plan] }],
])('sends %s', (_what, files, body) => {
  expect(getAttachmentsBody(files, stored)).toEqual(body);
});

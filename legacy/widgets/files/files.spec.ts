/*
 * Runs the upload filters and the picture stubs of the legacy file services against a small set of
 * rules. The helper choose gets an uploader through start, gives it files that are already
 * uploaded, and passes the chosen files through the filters that getConfig returns. It hands back
 * the queue and the descriptions given to the shared confirmNew mock, so a test can compare what
 * was taken with what the user was told.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import { startLegacy } from '../testing/draw';
import type { AuthFilesService } from './auth-files.service';
import type { FileUploaderService, LegacyUploadOptions } from './file-uploader.service';

/**
 * The size limit counts in megabytes: with 1, the file of 2,000,000 bytes below is refused. Type 9
 * has no entry in the rules, which is what its test case relies on.
 */
const files = {
  upload_max_size: 1,
  rules: { 1: { type: 'file' }, 2: { type: 'image' }, 3: {} },
  types: { image: ['jpg', 'png', 'gif'], file: ['pdf'] },
  dir: { 2: 'people' },
};
const confirmNew = vi.fn();

async function start() {
  const AppConfigService = { appEnv: 'local', files };
  return startLegacy({
    AppConfigService,
    GEN2FileTypeService: {},
    GEN2FileUrlService: { getImageUrl: (path: string) => path },
    Notify: { confirmNew },
  });
}

async function choose(options: LegacyUploadOptions, chosen: { name: string; type?: string; size?: number }[], uploaded = 0) {
  const uploader = (await start()).get<FileUploaderService>('FileUploaderService');
  uploader.uploadFiles[options.fileType ?? 0] = Array.from({ length: uploaded }, () => ({ type: 1 }) as StoredFile);
  const { filters } = uploader.getConfig(options);
  const queue: string[] = [];
  // The loop stops at the first filter that refuses, so later filters add no notice for the same
  // file. The queue has to grow within the loop, because the count limit looks at what was taken
  // before.
  for (const { name, type = '', size = 10 } of chosen) if (filters.every(({ fn }) => fn({ name, type, size }, { queue }))) queue.push(name);
  const notices = confirmNew.mock.calls.map(([{ description }]) => description);
  return { queue, notices, uploader };
}

// The mock outlives a single test, so calls left over would show up in the next notices. The void
// matters too: Vitest would take a returned function, and the mock is one, for a cleanup to run.
beforeEach(() => void confirmNew.mockClear());

const noPicture = 'Only pictures of the types JPG and PNG can be uploaded here.';

it.each([
  ['a picture', 2, { name: 'photo.PNG', type: 'image/png' }, []],
  ['what only calls itself one', 2, { name: 'photo.png', type: 'image/gif' }, [noPicture]],
  ['an animation', 2, { name: 'photo.gif', type: 'image/gif' }, [noPicture]],
  ['a document, whatever its content', 1, { name: 'doc.pdf', type: 'text/plain' }, []],
  ['a file without extension', 1, { name: 'archive.' }, ["Files of this type can't be uploaded."]],
  ['a file that is too large', 1, { name: 'doc.pdf', size: 2_000_000 }, ['A file can have 1 MB at most.']],
  ['a file for a type without rule', 9, { name: 'doc.pdf' }, ["Files of this type can't be uploaded."]],
  ['a file without a type', undefined, { name: 'doc.pdf' }, ["Files can't be uploaded here."]],
])('%s is taken, or refused with a reason', async (_what, fileType, file, reasons) => {
  const { queue, notices } = await choose({ fileType }, [file]);
  expect([queue.length, notices]).toEqual([reasons.length ? 0 : 1, reasons]);
});

it('too many files of one choice bring one notice, and another with the next choice', async () => {
  const pdfs = ['a', 'b', 'c', 'd', 'e'].map((name) => ({ name: `${name}.pdf` }));
  const options = { fileType: 1, multiple: true, maxCount: 5 };
  // Three files are there and five are allowed, so a.pdf and b.pdf fit (3 + 2 = 5), while the
  // other three share one notice.
  const { queue, notices, uploader } = await choose(options, pdfs, 3);
  expect([queue, notices]).toEqual([['a.pdf', 'b.pdf'], ['You can add 5 files at most.']]);
  // Until the pending microtasks have run, a further refusal belongs to the same choice and stays
  // silent.
  await Promise.resolve();
  expect(uploader.getLimitCountFilter(options)({ name: '', type: '', size: 1 }, { queue })).toBe(false);
  expect(confirmNew).toHaveBeenCalledTimes(2);
});

it('a file that is not uploaded yet is shown by the stub of its type', async () => {
  const service = (await start()).get<AuthFilesService>('AuthFilesService');
  const sizes = { tiny: { url: '/tiny', width: 1, height: 1 } };
  expect([
    service.getAvatarUrl({}, 'tiny', 2),
    service.getAvatarUrl({ sizes }, 'tiny'),
    service.getAvatarUrl({ sizes, token: 'a' }, 'tiny', 2),
    service.getAvatarUrl({}, 'tiny'),
    service.getMaxCount(2),
  ]).toEqual(['shared/stubs/people/tiny.jpg', '/tiny', '/tiny', undefined, 10]);
});

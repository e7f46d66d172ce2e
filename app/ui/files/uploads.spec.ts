/*
 * Tests the upload fields for files, one file, an avatar and a gallery together on one screen,
 * from choosing a file to the value of the form. Requests are answered by functions or fixed
 * values that stand for the host, and harnesses operate the fields and dialogs. The form is shared
 * by the whole module, so each test begins with `open`, which resets it, sets the answers and
 * returns the harnesses. The assertions compare the form's value, the requests sent and the
 * dialogs shown.
 */
import type { HttpRequest } from '@angular/common/http';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { ConfirmHarness } from '../modal/testing/confirm.harness';
import { ModalHarness } from '../modal/testing/modal.harness';
import { FileOther } from '../services/media/file-other';
import { ImageType } from '../services/media/image-type';
import { openScreen } from '../testing/open-screen';
import { UploadAvatarComponent } from './fields/upload-avatar.component';
import { UploadFileComponent } from './fields/upload-file.component';
import { UploadFilesComponent } from './fields/upload-files.component';
import { UploadGalleryComponent } from './gallery/upload-gallery.component';
import { UploadHarness } from './testing/upload.harness';

const KB = 1024;
/**
 * The bytes are real, since the size checks read File.size; 2 KB lies above the minimum of 1 KB.
 */
const file = (name: string, size = 2 * KB): File => new File([new Uint8Array(size)], name);

/**
 * The token equals the name, which makes the addresses for deletion and cropping predictable. Name
 * and size match what `file` makes by default, so the two count as the same file.
 */
const stored = (name: string, more: Partial<StoredFile> = {}) =>
  ({ id: 1, token: name, type: FileOther.PropertyFile, name, ext: 'pdf', size: 2 * KB, sender_id: 1, ...more }) as StoredFile;

/** As the host does: by what was sent. */
const keep = ({ body, params, url }: HttpRequest<FormData>) => {
  const { name, size } = body!.get('file') as File;
  // The type may travel as a parameter or in the address. If it is in neither, the match is null
  // and the answer throws.
  return stored(name, { size, type: Number(params.get('type') ?? /type=(\d+)/.exec(url)![1]) });
};

const form = new FormGroup({
  files: new FormControl<StoredFile[]>([]),
  lease: new FormControl<StoredFile | null>(null),
  avatar: new FormControl<StoredFile | null>(null),
  gallery: new FormControl<StoredFile[]>([]),
});

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, UploadAvatarComponent, UploadFileComponent, UploadFilesComponent, UploadGalleryComponent],
  template: `
    <form [formGroup]="form">
      <upload-files formControlName="files" name="files" [fileType]="FileOther.PropertyFile" [maxCount]="3" />
      <upload-file formControlName="lease" name="lease" [fileType]="FileOther.DocumentUploadedPdf" />
      <upload-avatar formControlName="avatar" name="avatar" />
      <upload-gallery formControlName="gallery" name="gallery" [fileType]="ImageType.PropertyImg" />
    </form>
  `,
})
class UploadTestComponent {
  protected readonly form = form;
  protected readonly FileOther = FileOther;
  protected readonly ImageType = ImageType;
}

async function open(answers: Answers = {}, value: Partial<typeof form.value> = {}) {
  // Values left by the test before would otherwise count towards limits and duplicates here.
  form.reset({ files: [], lease: null, avatar: null, gallery: [], ...value });
  // Answers of a test come last and so replace the usual one for POST.
  const screen = await openScreen(UploadTestComponent, { answers: { 'POST /files': keep, ...answers } });
  const field = (name: string) => screen.get(UploadHarness.with({ name }));
  return { screen, files: await field('files'), lease: await field('lease'), avatar: await field('avatar') };
}

const named = (files: readonly StoredFile[] | null | undefined) => files?.map(({ name }) => name);

it('keeps the order in which files were chosen, whichever arrives first', async () => {
  const slow = async (request: HttpRequest<FormData>) => {
    const answer = keep(request);
    // Holds back the first file by 20 ms, so that b.pdf and c.pdf are answered before it.
    if (answer.name === 'a.pdf') await new Promise((resolve) => setTimeout(resolve, 20));
    return answer;
  };
  const { screen, files } = await open({ 'POST /files': slow });
  await files.choose(file('a.pdf'), file('b.pdf'), file('c.pdf'));
  // Polls, because the delayed answer comes after `choose` may have returned.
  await vi.waitFor(() => expect(named(form.value.files)).toEqual(['a.pdf', 'b.pdf', 'c.pdf']));
  expect(screen.sent('POST /files')).toHaveLength(3);
  // Three files reach the maxCount of the field, which then takes no more.
  expect(await files.isOpen()).toBe(false);
});

it('deletes the file that was meant, though another has arrived meanwhile', async () => {
  const { screen, files } = await open({ 'DELETE /files/token/a.pdf': {} }, { files: [stored('a.pdf'), stored('b.pdf')] });
  await files.delete('a.pdf');
  // Happens while the confirmation is still open and moves a.pdf from place 0 to place 1. A
  // deletion by remembered place would take new.pdf instead.
  form.controls.files.setValue([stored('new.pdf'), stored('a.pdf'), stored('b.pdf')]);
  await (await screen.get(ConfirmHarness)).confirm();
  await screen.texts();
  expect(named(form.value.files)).toEqual(['new.pdf', 'b.pdf']);
});

// A 500 leaves the file in the form. A 404 means that the host no longer has it, so the field
// drops it as if the deletion had succeeded.
it.each([
  ['keeps a file that the host keeps', 500, ['a.pdf']],
  ['lets go of a file that is gone already', 404, []],
])('%s', async (_what, status, left) => {
  const { screen, files } = await open({ 'DELETE /files/token/a.pdf': refusal(status) }, { files: [stored('a.pdf')] });
  await files.delete('a.pdf');
  await (await screen.get(ConfirmHarness)).confirm();
  await screen.texts();
  expect(named(form.value.files)).toEqual(left);
});

it('puts the pictures of a gallery in order by keyboard', async () => {
  // The ids run from 1 to 3 in the order of the names, so the sorting request can be read against
  // them.
  const gallery = ['a.jpg', 'b.jpg', 'c.jpg'].map((name, index) => stored(name, { id: index + 1, type: ImageType.PropertyImg }));
  const { screen } = await open({ 'PUT /files/sorting': {} }, { gallery });
  const press = async (key: string) => {
    // Looked up anew for each press, by the start of its label, as the tiles may have changed
    // places.
    const tile = document.querySelector<HTMLElement>('[aria-label^="b.jpg"]')!;
    tile.dispatchEvent(new KeyboardEvent('keydown', { key }));
    await screen.texts();
    // Focus has to stay on the moved picture, or the next key would go elsewhere.
    expect(document.activeElement).toBe(tile);
  };
  await press('ArrowRight');
  // b.jpg already stands last after the first press. The second changes nothing, and just one
  // sorting request is expected below.
  await press('ArrowRight');
  expect(named(form.value.gallery)).toEqual(['a.jpg', 'c.jpg', 'b.jpg']);
  expect(screen.sent('PUT /files/sorting')).toEqual([{ ids: [1, 3, 2] }]);
});

it('offers no deletion of what somebody else has sent', async () => {
  // a.pdf differs in its sender, 9 in place of the usual 1; b.pdf has the usual sender but is
  // marked as not removable.
  const { files } = await open({}, { files: [stored('a.pdf', { sender_id: 9 }), stored('b.pdf', { cannot_remove: true })] });
  // The harness finds no way to delete the file and rejects, which is the proof here.
  await expect(files.delete('a.pdf')).rejects.toThrow();
  await expect(files.delete('b.pdf')).rejects.toThrow();
});

// The sizes sit one byte outside the bounds: 10485761 against 10485760, and 1023 against 1024. In
// the row for the count, old.pdf with a.pdf and b.pdf makes 3, so c.pdf is one too many.
it.each<[string, File[], string]>([
  ['larger than allowed', [file('a.pdf', 10 * KB * KB + 1)], 'The upload max size is 10 mb or less per file'],
  ['nearly empty', [file('a.pdf', KB - 1)], 'The upload min size is 1 kb or more per file'],
  ['there already', [file('old.pdf')], 'The file "old.pdf" is already uploaded.'],
  ['one too many', [file('a.pdf'), file('b.pdf'), file('c.pdf')], 'Only 3 files are allowed'],
  ['of a kind that nobody can open', [file('a.exe')], 'Extension of this file not allowed. Allowed file extension: jpg'],
])('refuses what is %s, in one dialog', async (_what, chosen, reason) => {
  const { screen, files } = await open({}, { files: [stored('old.pdf')] });
  // Choosing the files twice gives at least two refusals in each row, which would open two dialogs
  // if the first didn't hold back the next.
  await files.choose(...chosen, ...chosen);
  const dialogs = await screen.all(ModalHarness);
  expect(dialogs).toHaveLength(1);
  expect(await dialogs[0]!.getText()).toContain(reason);
});

// The rows follow the order of precedence: the reason for the file beats the message, a 413 has
// its own text in spite of its message, then comes the message, and last the general text.
it.each<[string, unknown, string]>([
  ['what it says of the file', refusal(422, { message: 'No', errors: { file: ['a.pdf is <b>no</b> PDF'] } }), 'a.pdf is <b>no</b> PDF'],
  ['that it is too large', refusal(413, { message: 'Too large' }), 'The file is to large to be processed.'],
  ['what it says', refusal(403, { message: 'Not yours' }), 'Not yours'],
  ['that it has failed without an answer', null, 'Upload failed'],
  ['that it has failed without a line', refusal(0), 'Upload failed'],
])('tells of a refused upload %s, and takes the file again', async (_what, answer, reason) => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Taken from the front, one for each request: the first upload fails and the second succeeds.
  const answers: unknown[] = [answer, stored('a.pdf')];
  const { screen, lease } = await open({ 'POST /files': () => answers.shift() });
  await lease.choose(file('a.pdf'));
  const dialog = await screen.get(ModalHarness);
  // An exact comparison, so the tags in the first row must appear as text and not be rendered.
  expect(await dialog.getText()).toBe(reason);
  // The failure is told in the dialog alone, not a second time as a notice.
  expect(await screen.notices()).toEqual([]);
  expect([form.value.lease, await lease.isOpen()]).toEqual([null, true]);

  await dialog.dismiss();
  // The same name and size again: this works only if the failed item has left the queue.
  await lease.choose(file('a.pdf'));
  await screen.texts();
  expect([form.value.lease?.name, await lease.isOpen()]).toEqual(['a.pdf', false]);
});

it('takes the first of several files where there is room for one', async () => {
  const { screen, lease } = await open();
  await lease.choose(file('a.pdf'), file('b.pdf'));
  await screen.texts();
  // Counting the requests shows that b.pdf was never sent, not merely left out of the form.
  expect([form.value.lease?.name, screen.sent('POST /files').length]).toEqual(['a.pdf', 1]);
});

it('takes a picture of a person once its part is chosen', async () => {
  const sizes = { original: { url: '/ann.jpg', width: 800, height: 600 } };
  const { screen, avatar } = await open({
    'POST /files': stored('ann.jpg', { type: ImageType.AdminAva, sizes }),
    'GET /files/sizes': { preview: { width: 400, height: 400 } },
    'PUT /files/crop/ann.jpg': stored('cut.jpg', { type: ImageType.AdminAva, sizes }),
  });
  // Its code comes with the first picture.
  const cropping = () => vi.waitFor(() => screen.get(ModalHarness.with({ title: 'Crop image' })));
  await avatar.choose(file('ann.jpg'));
  // The upload has succeeded by now, but without a crop the form must stay empty.
  await (await cropping()).dismiss();
  expect(form.value.avatar).toBeNull();

  await avatar.choose(file('ann.jpg'));
  await cropping();
  // Sent by hand, so the test doesn't depend on the picture really being loaded.
  document.querySelector('crop img')!.dispatchEvent(new Event('load'));
  await screen.click('Crop');
  expect(form.value.avatar?.name).toBe('cut.jpg');
  // The preview is square, so the largest square in 800 by 600 is 600 wide. Centred, it starts at
  // (800 - 600) / 2 = 100 and ends at 700.
  expect(screen.sent('PUT /files/crop/ann.jpg')).toEqual([
    { x: 100, y: 0, x2: 700, y2: 600, w: 600, h: 600, size: 'preview', siblings: ['tiny', '150x150'] },
  ]);
});

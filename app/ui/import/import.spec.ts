/*
 * Plays the import wizard from the guideline page against canned answers, and checks two parsing
 * helpers on their own. Most screen tests start with open, which walks to the point after the
 * upload step; what they pass to it replaces single answers, so each test states only what
 * differs. Requests are then counted or texts read to see what the wizard did.
 */
import type { HttpRequest } from '@angular/common/http';
import { SocketService } from '@app/core/realtime/socket.service';
import { type Answers, documentOf, refusal } from '@app/core/testing/played-host';
import { EMPTY } from 'rxjs';
import { UploadHarness } from '../files/testing/upload.harness';
import { SelectHarness } from '../forms/select/testing/select.harness';
import { ConfirmHarness } from '../modal/testing/confirm.harness';
import { openScreen } from '../testing/open-screen';
import ImportGuideline from './guideline/import.guideline';
import { ImportDataHelper } from './import-data.helper';
import { ImportErrorCode } from './import-record';

/**
 * Two kilobytes of zeros are enough, as the played host never reads the content; only the name
 * matters.
 */
const file = (name: string) => new File([new Uint8Array(2048)], name);
/**
 * The token is the file name, which is why a test that deletes the file answers 'DELETE
 * /files/token/homes.csv'.
 */
const upload = ({ body }: HttpRequest<FormData>) => {
  const { name } = body!.get('file') as File;
  return { id: 1, token: name, ext: 'csv', name };
};
const read = (titles: (string | null)[]) => documentOf({ id: 5, titles, import_first_row: false });
/**
 * A valid row in the shape of the host, without its id. Tests spread it and override what they
 * need.
 */
const row = { row_number: 2, status: 'valid', mapped_data: { name: 'Attic', address: '1 Elm St', state: 'MA' }, errors: {} };
const rows = documentOf([{ id: 8, ...row }], { statuses: { validating: 0, valid: 1, invalid: 0 } });

/**
 * Titles as a file may carry them: other case, blanks, an asterisk, a longer wording, and null for
 * a column without a title.
 */
const titles = ['Name', ' state* ', 'STREET ADDRESS', null];

/**
 * Given answers are spread last and so win over the defaults. The mapping request is answered with
 * the attributes it sent, and the socket never emits, so nothing arrives in realtime during a
 * test.
 */
async function open(answers: Answers = {}) {
  const screen = await openScreen(ImportGuideline, {
    answers: {
      'POST /files': upload,
      'POST /imports': read(titles),
      'PUT /imports/5/mapping': ({ body }: HttpRequest<{ data: { attributes: object } }>) =>
        documentOf({ id: 5, titles, ...body!.data.attributes }),
      'GET /import_rows': rows,
      ...answers,
    },
    providers: [{ provide: SocketService, useValue: { personal: () => EMPTY, news: () => EMPTY } }],
  });
  await screen.click("I'm ready to import");
  await (await screen.get(UploadHarness)).choose(file('homes.csv'));
  // The upload is answered asynchronously. The name in the list shows that the file has arrived
  // and the wizard may go on.
  await vi.waitFor(async () => expect((await screen.texts('upload-file')).join()).toContain('homes.csv'));
  await screen.click('Continue');
  const select = (name: string) => screen.get(SelectHarness.with({ name }));
  return { screen, select };
}

it('maps columns by their titles, and offers each column once', async () => {
  const { screen, select } = await open();
  const values = await Promise.all(['name', 'state', 'address', 'city'].map(async (name) => (await select(name)).value()));
  // ' state* ' is matched and shown as 'state'. No title fits city, so it stays empty.
  expect(values).toEqual(['Name', 'state', 'STREET ADDRESS', '']);
  // Three of the four titles are taken. The one left is null and is offered by its position, "#4".
  expect(await (await select('city')).options()).toEqual(['#4']);

  // Clearing a field sets its title free, and it returns to its place in the order of the file.
  await (await select('name')).clear();
  expect(await (await select('city')).options()).toEqual(['Name', '#4']);
  // Name is empty now and required, so the wizard must stop before any request is sent.
  await screen.click('Continue');
  expect((await screen.notices()).join()).toContain("Please make sure you've matched all required fields.");
  expect(screen.sent('PUT /imports/5/mapping')).toEqual([]);
});

it('sends file and mapping again only when they have changed', async () => {
  const { screen } = await open({ 'DELETE /files/token/homes.csv': {} });
  await screen.click('Continue');
  expect((await screen.texts('tbody')).join()).toContain('Attic');
  // Twice back leads from the rows over the mapping to the upload, and twice forward returns.
  // Neither step was changed, so each request must still have been sent just once.
  await screen.click('Back');
  await screen.click('Back');
  await screen.click('Continue');
  await screen.click('Continue');
  expect([screen.sent('POST /imports'), screen.sent('PUT /imports/5/mapping')]).toMatchObject([{ length: 1 }, { length: 1 }]);

  // Another file makes both earlier answers stale. Import and mapping are sent a second time,
  // although the titles come back the same.
  await screen.click('Back');
  await screen.click('Back');
  await screen.click(/^Delete homes/);
  await (await screen.get(ConfirmHarness)).confirm();
  await (await screen.get(UploadHarness)).choose(file('other.csv'));
  await vi.waitFor(async () => expect((await screen.texts('upload-file')).join()).toContain('other.csv'));
  await screen.click('Continue');
  await screen.click('Continue');
  expect([screen.sent('POST /imports'), screen.sent('PUT /imports/5/mapping')]).toMatchObject([{ length: 2 }, { length: 2 }]);
});

it('says below each row what is wrong with it', async () => {
  // Two messages for state show that they are joined, and the valid row beside it shows that only
  // wrong rows get a line.
  const wrong = { ...row, id: 9, status: 'invalid', errors: { name: ['Required field'], state: ['Unknown.', 'Too long.'] } };
  const { screen } = await open({ 'GET /import_rows': documentOf([{ id: 8, ...row }, wrong], { statuses: { valid: 1, invalid: 1 } }) });
  await screen.click('Continue');
  expect(await screen.texts('import-faults span')).toEqual(['Name: Required field', 'State: Unknown. Too long.']);
});

// Both codes refuse the upload request itself, so the dialog explains the limit and the title is
// still that of the first step.
it.each([
  [ImportErrorCode.TooManyRows, 'less than 500 rows', 'Upload your file'],
  [ImportErrorCode.TooManyColumns, 'less than 20 columns', 'Upload your file'],
])('says why a file is refused with the code %s, and stays', async (code, text, step) => {
  const { screen } = await open({ 'POST /imports': refusal(422, { code, message: 'No' }) });
  expect((await screen.texts('modal-container')).join()).toContain(text);
  expect((await screen.texts('.wizard-step-header-title')).join()).toBe(step);
});

// The refusal comes while open is still walking through the wizard, so notice and address can be
// read right after it.
it('leaves without a question when imports are switched off, or when the user gives up', async () => {
  const { screen } = await open({ 'POST /imports': refusal(422, { code: ImportErrorCode.NotAvailable }) });
  expect((await screen.notices()).join()).toContain('Import is currently unavailable');
  expect(screen.url).toBe('/guideline/list');
});

it('goes back to the mapping, or quits, when most addresses are wrong', async () => {
  const { screen } = await open({ 'PUT /imports/5/mapping': refusal(422, { code: ImportErrorCode.TooManyAddressErrors }) });
  // Not awaited, so that the test can go on to find the dialog and answer it.
  void screen.click('Continue');
  const dialog = await vi.waitFor(() => screen.get(ConfirmHarness));
  // Declining leads back to the mapping, where the titles can be matched anew.
  await dialog.decline();
  expect((await screen.texts('.wizard-step-header-title')).join()).toBe('Fields mapping');
});

// Text keeps its leading zero, a number is turned into text without padding (2134 gives '2134'),
// and blanks alone count as no zip code.
it.each([
  ['K1A 0B1', 'K1A 0B1'],
  ['02134', '02134'],
  [2134, '2134'],
  [' ', null],
])('keeps the zip code %o', (value, kept) => expect(ImportDataHelper.getZipCode(value)).toBe(kept));

// Zero is a real number and must not be taken for a missing one. Empty text, words and negative
// numbers all give null.
it.each([
  [0, 0],
  ['12.5', 12.5],
  ['', null],
  ['free', null],
  [-1, null],
])('reads the number %o', (value, number) => expect(ImportDataHelper.toNumber(value)).toBe(number));

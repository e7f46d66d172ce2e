/*
 * Checks two pure helpers of the file manager with tables of cases, then drives the whole screen
 * against a local host through harnesses. Each screen test opens its own screen with `open`;
 * `tick` and `ofSelection` are the steps that the tests share. File names, counts and property ids
 * in the expectations go with the records that the host serves, so a change to those records has
 * to be followed here.
 */
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { FileKind } from '@app/ui/services/media/file-kind';
import { isStorageFull } from './file-manager-statistic.component';
import { FileManagerFileType, transformFileTypeToContentType } from './file-manager.filter';
import { feature } from './file-manager.lazy-states';

const { All, Archives, Images, Pdf } = FileManagerFileType;

const features = ['contacts', 'documents', 'file-manager', 'files', 'leases', 'payments', 'properties'];
const open = async (path: string, name = 'pm', width?: number) =>
  openScreen(path, { feature, width, host: await localHost(features, name) });
type Screen = Awaited<ReturnType<typeof open>>;

const tick = async (screen: Screen, label: string | RegExp) => (await screen.get(ControlCheckboxHarness.with({ label }))).toggle();
const ofSelection = (screen: Screen) => screen.get(MenuHarness.with({ trigger: 'Actions', ancestor: 'file-manager-bulk-action' }));

it.each([
  [undefined, null],
  [[], null],
  [[Images, All], null],
  [[Pdf], { extensions: ['pdf'], content_groups: [] }],
  [[Archives, Images], { extensions: [], content_groups: [FileKind.Archive, FileKind.RasterImage, FileKind.VectorImage] }],
])('asks the host for %s as %o', (types, asked) => {
  // Null asks for no restriction: that goes for a missing list, an empty one, and one that has All
  // beside other types. Pdf goes by extension, the others here by content group, and Images alone
  // becomes two groups, raster and vector.
  expect(transformFileTypeToContentType(types)).toEqual(asked);
});

it.each([
  [{ percent: '99%' }, true],
  [{ percent: '98.99%' }, false],
  [{}, false],
  [undefined, false],
])('takes a storage with %o for full: %s', (all, isFull) => {
  // 99% already counts as full while 98.99% doesn't. Without a percentage, or without a storage at
  // all, nothing is full.
  expect(isStorageFull(all)).toBe(isFull);
});

it('deletes what is ticked, in several lanes at once, and counts anew', async () => {
  const screen = await open('/file_manager?property_id=102&property_id=103');
  const lanes = () => screen.texts('swimlane header');
  const total = async () => Number((await screen.texts('[data-test="All files"] [data-test=file-count]'))[0]);
  // Both are read before anything is deleted, as the later expectations compare against them.
  const [before, all] = [await lanes(), await total()];
  expect(before).toHaveLength(2);
  await tick(screen, 'Select Meter readings.xlsx');
  expect(await (await ofSelection(screen)).entries()).toEqual(['Download', 'Edit name', 'Delete']);
  // Several files are called Front.jpg. The second box is taken, so the selection doesn't rest on
  // a name being unique.
  const [, other] = await screen.all(ControlCheckboxHarness.with({ label: 'Select Front.jpg' }));
  await other!.toggle();
  expect(await screen.texts('[data-test=selected-items]')).toEqual(['2 selected']);

  await (await ofSelection(screen)).choose('Delete');
  const question = await screen.get(ConfirmHarness);
  expect((await screen.texts('modal-confirm')).join()).toContain('Are you sure you want to delete 2 files.');
  await question.confirm();
  expect(await total()).toBe(all - 2);
  expect(await screen.texts('[data-test=selected-items]')).toEqual([]);
  expect(await lanes()).not.toEqual(before);
});

it('gives a file another name, and keeps it ticked until another filter is set', async () => {
  const screen = await open('/file_manager?search=meter');
  await tick(screen, 'Select Meter readings.xlsx');
  await (await ofSelection(screen)).choose('Edit name');
  // The field may appear some time after the choice, so the lookup is repeated until it succeeds.
  const name = await vi.waitFor(() => screen.get(InputHarness.with({ label: 'File name' })));
  // The markup has to survive as plain text in the label and in the question. The extension isn't
  // typed: the label gets `.xlsx` back, and the question leaves it out.
  await name.setValue('Meters <b>2026');
  await screen.click('Save');
  const isTicked = async () => (await screen.get(ControlCheckboxHarness.with({ label: 'Select Meters <b>2026.xlsx' }))).isChecked();
  // The wait ends as soon as a box with the new name is found, ticked or not. It is the
  // expectation that tells whether the tick was kept.
  expect(await vi.waitFor(isTicked)).toBe(true);
  await (await ofSelection(screen)).choose('Delete');
  expect((await screen.texts('modal-confirm')).join()).toContain('delete Meters <b>2026. This action');
  await (await screen.get(ConfirmHarness)).decline();
  expect(await isTicked()).toBe(true);
  // The new name still matches `meters`, so the box is there to be looked at, but the changed
  // filter has emptied the selection.
  await screen.goTo('/file_manager?search=meters');
  expect(await isTicked()).toBe(false);
});

it('says that the storage is full, and shows files of no property without lanes', async () => {
  const screen = await open('/file_manager', 'merchant', 375);
  // 99.6 of 100 MB is 99.6%, past the 99% from which a storage counts as full.
  expect(await screen.texts('[data-test="All files"] [data-test=storage-info]')).toEqual(['99.6 MB/100 MB Used']);
  expect(document.querySelector('[aria-label^="Your file storage is full."]')).toBeTruthy();
  expect([await screen.texts('swimlane'), (await screen.texts('row-tick')).length]).toEqual([[], 11]);
});

/*
 * Checks at a wide and a narrow screen how many photos get a tile of their own, then unfolds and
 * folds the list again.
 */
import { openScreen } from '../testing/open-screen';
import { GalleryPreviewComponent } from './gallery-preview.component';

// Columns are the number of pictures, the width, the photos shown and the label of the last tile.
// Both widths are tried with a list that just fits and with a longer one.
it.each([
  [5, 1280, 5, []],
  [6, 1280, 4, ['2 photos']],
  [4, 375, 4, []],
  [25, 375, 3, ['22 photos']],
])('of %i pictures at %i pixels, shows %i until the others are asked for', async (count, width, shown, rest) => {
  const images = Array.from({ length: count }, (_, id) => ({ id, name: `Room ${id}` }));
  const screen = await openScreen(GalleryPreviewComponent, { width, inputs: { images } });
  const photos = async () => (await screen.texts('[data-test=photo]')).length;
  expect([await photos(), await screen.texts('[data-test=show-all-button]')]).toEqual([shown, rest]);
  // Lists that fit have nothing to unfold.
  if (!rest.length) return;
  await screen.click(rest[0]!);
  expect(await photos()).toBe(count);
  await screen.click('Show less photo');
  expect(await photos()).toBe(shown);
});

/*
 * Checks both shapes of the sharing button with the same inputs: the links of the menu carry the
 * address and a text without markup, and inside an app the phone gets the address.
 */
import { openScreen } from '@app/ui/testing/open-screen';
import { ListingViewSharingComponent } from './listing-view-sharing.component';

const url = 'https://site.test/homes/4a?from=me';
const inputs = { url, description: '<p>Tea &amp; cake</p><p>for <b>all</b></p>' };

it('hands on the address with plain words', async () => {
  const screen = await openScreen(ListingViewSharingComponent, { inputs });
  await screen.click('Share');
  // Decoded, so that the expectations below can be written as one reads them. The copy entry is a
  // button and isn't among these.
  const links = [...document.querySelectorAll<HTMLAnchorElement>('a[target=_blank]')].map(({ href }) => decodeURIComponent(href));
  expect(links).toEqual([
    expect.stringContaining(`u=${url}`),
    expect.stringMatching(/text=Check out this rental I found on #\w*\. Tea & cake for all/),
    expect.stringMatching(/^mailto:\?subject=My listing website&body=Check out .+ for all\n/),
  ]);
});

it('leaves it to the phone inside its apps', async () => {
  const shareText = vi.fn();
  // Has to be set before the screen opens, as the component reads it once on creation.
  vi.stubGlobal('isApp', true);
  vi.stubGlobal('mobile', { share: { shareText } });
  const screen = await openScreen(ListingViewSharingComponent, { inputs });
  await screen.click('Share');
  expect(shareText).toHaveBeenCalledExactlyOnceWith(url);
});

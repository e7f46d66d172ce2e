/*
 * Serves the pictures that previews of a home or a landlord's site show, under addresses that need
 * no sign-in and carry no expiry. homePreview and sitePreview write the addresses that the two
 * routes below answer, so both sides must change together.
 */
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { contentOf } from '../files/drawn-pictures';
import type { FileRow } from '../files/stored-files';
import { uuidOf } from '../listings/listing-uuid';
import { type ListingRow, listingFiles, listings } from '../listings/listings';
import { type WebsiteRow, websiteFiles } from '../websites/websites';
import { isOpenToAll } from './public-listing';
import { openSite } from './site';

/** Whoever hands on the address of a page shows its picture for as long as the page is there, not for a day as other files. */
export const homePreview = ({ origin }: Call, listing: Pick<ListingRow, 'id'>): string => `${origin}/previews/rentals/${uuidOf(listing)}`;
export const sitePreview = ({ asked, origin }: Call): string => `${origin}/previews/sites/${asked.params['site']}`;

/**
 * A missing file, a missing gallery size and missing content all end in the same 404. The headers
 * are set only after that check, so an error is not sent as a picture to be cached for an hour.
 */
async function serve(call: Call, file: FileRow | undefined): Promise<Buffer> {
  const picture = file?.sizes?.['gallery'];
  const content = picture && (await contentOf(call, picture));
  if (!content) throw notFound('There is no such picture.');
  Object.assign(call.answerHeaders, {
    'content-type': 'image/webp',
    'cache-control': 'public, max-age=3600',
    'x-content-type-options': 'nosniff',
  });
  return content;
}

/**
 * The main picture goes first, and the first of the gallery stands in for it.
 */
const pictureOfHome = (call: Call, { id }: ListingRow): FileRow | undefined =>
  listingFiles.find(call, id, 'avatar')[0] ?? listingFiles.find(call, id, 'gallery')[0];
const pictureOfSite = (call: Call, { id }: WebsiteRow): FileRow | undefined => websiteFiles.find(call, id, 'cover')[0];

export const previewRoutes = routes((api) => {
  api.get('/previews/rentals/:uuid', { open: true }, (call) => {
    // The uuid is worked out from the listing, hence the search through all of them.
    const listing = call.store.all(listings).find((each) => uuidOf(each) === call.asked.params['uuid']);
    if (!isOpenToAll(listing, call.store)) throw notFound('There is no such picture.');
    return serve(call, pictureOfHome(call, listing));
  });
  api.get('/previews/sites/:site', { open: true }, (call) => serve(call, pictureOfSite(call, openSite(call).row)));
});

/*
 * Manages the pictures that staff can choose from for a brand, and hands them out to anybody. A
 * picture is either drawn by this host or points to an uploaded file, and each reader of a row has
 * to tell the two apart. Staff list, add, rename and remove rows, while brand configurations refer
 * to a row by its id. The public route turns that id into content.
 */
import { OrganizationPermission } from '@app/back-office/shell/api/staff-permissions';
import type { CompanyMediaFile } from '@app/back-office/organizations/api/company-configuration';
import { FileOther } from '@app/ui/services/media/file-other';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import { text, whole } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { MEDIA, drawnFile } from '../configuration/brand';
import { mediaAddress, organizationNamed } from '../configuration/organizations';
import { contentOf } from '../files/drawn-pictures';
import { DRAWING, safeHeaders } from '../files/file-formats';
import { files } from '../files/stored-files';

/**
 * A row has either drawn or file_id: the seeds set the first, the upload route the second.
 */
interface MediaRow extends Row {
  readonly organization: string;
  readonly name: string;
  /** Drawn by this host, or uploaded. */
  readonly drawn?: string;
  /**
   * The id in the table of stored files, not the file_id that tell gives to clients.
   */
  readonly file_id?: number;
}

/** The pictures that staff have for a brand. */
export const brandMedia = table<MediaRow>('organization_media');

/**
 * Ids start at 100 for the first brand and at 200 for the second, so the third picture of the
 * second has 202. They stay apart as long as MEDIA has no more than 100 entries.
 */
export const brandMediaSeeds = seeds(brandMedia, () =>
  [CompanyId.Keystead, CompanyId.Dormly].flatMap((organization, side) =>
    Object.values(MEDIA).map((drawn, index) => ({ id: 100 * (side + 1) + index, organization, name: drawn, drawn })),
  ),
);

/**
 * Decided by the ending for a picture of this host and by the stored media type for an upload. The
 * name plays no part, so renaming cannot change the result. A missing file counts as no drawing.
 */
export const isDrawing = ({ drawn, file_id }: MediaRow, store: Rows): boolean =>
  drawn ? drawn.endsWith('.svg') : store.find(files, file_id)?.media === DRAWING;

/**
 * Takes the call first and returns a function of one row, so it can be passed to map as it is.
 */
const tell =
  ({ origin, store }: Call) =>
  (media: MediaRow): CompanyMediaFile => {
    // The file_id of the row is used only to look up the size. The answer's own file_id is the id
    // of the row, which is what configurations store and what the deletion compares. Pictures
    // without a stored file are given the size 2048.
    const { file_id, id, name } = media;
    return {
      id,
      name,
      file_id: id,
      file_url: mediaAddress(origin, id),
      size: store.find(files, file_id)?.size ?? 2048,
      is_drawing: isDrawing(media, store),
    };
  };

/**
 * Finds the row named in the path or answers 404, so the routes that use it need no test of their
 * own.
 */
function mediaIn({ id, store }: Call): MediaRow {
  const found = store.find(brandMedia, id);
  if (!found) throw notFound();
  return found;
}

export const brandMediaRoutes = routes((api) => {
  const access = { staff: OrganizationPermission, isCommon: true };
  api.get('/organizations/media_files', access, (call) =>
    call.store.by(brandMedia, 'organization', String(call.filter['organization'])).map(tell(call)),
  );
  api.post('/organizations/media_files', access, (call) => {
    const { file_id, organization } = call.body({ file_id: whole(1, 1e9), organization: text(63) });
    const file = call.store.find(files, file_id);
    if (!organizationNamed(call.store, organization)) throw notFound();
    // The file must have been uploaded as brand media and by the account that asks. A missing file
    // gets the same message, so the answer does not reveal whether a foreign id exists.
    if (file?.type !== FileOther.CompanyMedia || file.accountId !== call.me.accountId)
      throw invalid({ file_id: 'Upload a picture first.' });
    return tell(call)(call.store.add(brandMedia, { organization, name: file.name, file_id }));
  });
  api.put('/organizations/media_files/:id', access, (call) => {
    const { name } = call.body({ name: text(255) });
    // Changes the label alone. The content and its address stay, so brands that use the picture
    // are not affected.
    return tell(call)(call.store.change(brandMedia, mediaIn(call).id, { name }));
  });
  api.delete('/organizations/media_files/:id', access, (call) => {
    const { id, organization } = mediaIn(call);
    // An unknown brand or one without media gives an empty list, and then nothing stands in the
    // way of the removal.
    const used = Object.values(organizationNamed(call.store, organization)?.config.media ?? {});
    // A configuration holds only the id, so removing a picture in use would leave the brand with
    // an address that answers 404.
    if (used.some((entry) => entry?.file_id === id)) throw invalid({}, 'This picture is in use. Choose another one in its place first.');
    call.store.remove(brandMedia, id);
  });

  // Open to visitors without an account, since the pages of a brand show these pictures before
  // anybody signs in.
  api.get('/brand/media/:id', { open: true }, async (call) => {
    const { drawn, file_id, organization } = mediaIn(call);
    // Drawn anew for the brand of the row. Such a row has no stored file, so it must leave before
    // the lookup below.
    if (drawn) return drawnFile(call, organization, drawn);
    const file = call.store.find(files, file_id);
    const content = file && (await contentOf(call, file));
    // Covers both a file row that is gone and a row whose content cannot be found.
    if (!content) throw notFound();
    // The safe headers come first, so the type and the hour of caching set after them win. A
    // browser may therefore show an old picture for up to 3600 seconds.
    Object.assign(call.answerHeaders, {
      ...safeHeaders(file.media),
      'content-type': file.media,
      'cache-control': 'max-age=3600',
    });
    return content;
  });
});

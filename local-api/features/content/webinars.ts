/*
 * Lets staff list, read, add, change and remove webinars. The rows live with all other content,
 * and rowsOf and rowIn are asked for them by the content type; the resource then turns a row into
 * the record that is sent, for the list and the single read. Adding and changing both go through
 * save, and answer by tell instead.
 */
import { PromoPermission } from '@app/back-office/shell/api/staff-permissions';
import type { WebinarStatus } from '@app/back-office/content/api/content-type';
import { contentTypes } from '@app/back-office/content/api/content-types';
import type { WebinarRecord } from '@app/back-office/content/api/webinar';
import { itemDocument, listDocument } from '../../core/document';
import { resource, routes } from '../../core/feature';
import { type ContentRow, content, contentFiles, rowIn, rowsOf, save, tell } from './content';
import { searched } from './content-words';

/**
 * Null stands for a value that is not there. The cast to never lets one reader serve attributes of
 * different types, so the compiler doesn't check them.
 */
const valueOf = (key: string) => (row: ContentRow) => (row.values[key] ?? null) as never;

/** Kept with all other content, and read in a way of their own. */
const webinars = resource<ContentRow, WebinarRecord>({
  type: 'webinar',
  visible: () => true,
  hidden: { type: true, organization: true, values: true, sent_at: true, figures: true },
  attributes: {
    title: valueOf('title'),
    start_date: valueOf('start_date'),
    status: ({ status }) => status as WebinarStatus,
    registration_link: valueOf('registration_link'),
    resource_link: valueOf('resource_link'),
    description: valueOf('description'),
  },
  relations: { avatar: contentFiles.one('avatar') },
  filters: { search: (row, search, call) => searched(call, [row], search).length > 0 },
});

export const webinarRoutes = routes((api) => {
  const type = contentTypes.webinars;
  const access = { staff: PromoPermission };
  const item = `${type.endpoint}/:id`;
  api.get(type.endpoint, access, (call) => listDocument(call, webinars, rowsOf(call, type)));
  api.get(item, access, (call) => itemDocument(call, webinars, rowIn(call, type)));
  api.post(type.endpoint, access, (call) => tell(call, save(call, type)));
  // The row handed to save as its third argument is what tells a change from an addition.
  api.patch(item, access, (call) => tell(call, save(call, type, rowIn(call, type))));
  api.delete(item, access, (call) => call.removeWhole(content, rowIn(call, type).id));
});

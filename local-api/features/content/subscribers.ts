/*
 * Lists the subscribers of the public site for staff, counts them by list and exports them as a
 * CSV file. Each route demands the main organization, most of the work being done by listed, which
 * also checks the type and sorts. The export builds on the same function, so the file holds the
 * rows in the order of the list, and it answers with the address of a stored file.
 */
import { SubscriberPermission } from '@app/back-office/shell/api/staff-permissions';
import { BLOG, type SubscriberList, SubscriberType, subscriberLists, subscriberTexts } from '@app/back-office/content/api/subscriber';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { forbidden, unanswered } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import { choice, receive } from '../../core/fields';
import { writeSheet } from '../../core/spreadsheet';
import type { Row } from '../../core/store';
import { dayIn, millisecondsOf } from '../../core/time';
import { addFile, tellFile } from '../files/stored-files';
import { chosenOrganization } from '../staff-users/access';

interface SubscriberRow extends Row {
  readonly type: SubscriberList;
  readonly name: string;
  readonly email: string;
  readonly company: string | null;
  readonly job_title: string | null;
  readonly created_at: string;
}

/** The public site collects them. */
const subscribers = table<SubscriberRow>('subscriber');

const first = ['Ava', 'Noah', 'Mia', 'Leo', 'Zoe', 'Ben', 'Ida'];
const last = ['Marsh', 'Cole', 'Brandt', 'Osei', 'Falk'];

export const subscriberSeeds = seeds(subscribers, (seeded) =>
  subscriberLists
    .filter((type) => type !== SubscriberType.BuildingStrongTeam)
    .flatMap((type, place) =>
      Array.from({ length: 26 + place * 3 }, (_, index) => {
        // Seven first and five last names give 35 pairs before one comes again, and the index
        // keeps the addresses apart. In the first list, index 8 gives first[1] and last[3], with 8
        // in the address.
        const name = `${first[(index + place) % first.length]} ${last[index % last.length]}`;
        return {
          id: place * 1000 + index + 1,
          type,
          name,
          email: `${name.toLowerCase().replace(' ', '.')}.${index}@mail.example`,
          company: index % 3 ? null : `${last[index % last.length]} Homes`,
          job_title: index % 4 ? null : 'Property manager',
          created_at: seeded.time(-index * 4),
        };
      }),
    ),
);

/** They have given their addresses to the main organization. */
function demandMain(call: Call): void {
  if (chosenOrganization(call) !== CompanyId.Keystead) throw forbidden();
}

function listed(call: Call, asked = call.query['type']): readonly SubscriberRow[] {
  demandMain(call);
  // BLOG passes the same check as a type from the query; one that is not among subscriberLists is
  // refused.
  const { type } = receive(call, { type: choice(subscriberLists) }, { type: asked });
  // Copied before sorting, because sort works in place and the rows belong to the store. The
  // newest come first.
  return [...call.store.by(subscribers, 'type', type)].sort((one, other) => other.created_at.localeCompare(one.created_at));
}

export const subscriberRoutes = routes((api) => {
  const access = { staff: SubscriberPermission };
  api.get('/admin/subscribers', access, (call) => call.page(listed(call)));
  api.get('/admin/subscribers/blog', access, (call) => call.page(listed(call, BLOG)));
  api.get('/admin/subscribers/stats', access, (call) => {
    demandMain(call);
    // The keys come from subscriberLists, so a list that nobody has joined is told with a total of
    // 0.
    return Object.fromEntries(subscriberLists.map((type) => [type, { total: call.store.by(subscribers, 'type', type).length }]));
  });
  api.get('/admin/subscribers/export', access, (call) => {
    if (!call.query['file_url']) throw unanswered('an export without "file_url"');
    // A wrong type is refused by listed before the file is named, which is what the cast of `type`
    // below rests on. The day is counted in call.zone, so a late hour may fall on another date
    // than the stored one.
    const rows = listed(call).map(({ company, created_at, email, job_title, name }) => [
      ...[name, email, company, job_title],
      { day: dayIn(call.zone, millisecondsOf(created_at)) },
    ]);
    const content = writeSheet([['Name', 'Email', 'Company', 'Job Title', 'Date'], ...rows], 'csv');
    const { accountId } = call.me;
    const name = `${subscriberTexts[call.query['type'] as SubscriberList].title}.csv`;
    const file = addFile(call, content, { accountId, type: 0, name, ext: 'csv', media: 'text/csv' });
    return { file_url: tellFile(call, file, call.origin).file_url };
  });
});

/*
 * Serves what staff read on the page of a single user, and the contacts of all users they look
 * after. Reading needs the statistics permission, while changing social links needs the right to
 * edit. Each route for one user resolves that user through the access helpers before it touches
 * data. Only the links are written here, and each link that changes leaves a trace.
 */
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { socialNetworks } from '@app/back-office/users/api/user-stats';
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { extend, routes } from '../../core/feature';
import { allOptional, text } from '../../core/fields';
import { printMarkup } from '../../core/pdf';
import { containing } from '../../core/rules';
import { dayOf } from '../../core/time';
import { userTable } from '../../core/user';
import { users } from '../accounts/users';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { tellPdf } from '../files/pdf-files';
import { customerIn, isListed, mayEdit, userIn } from './access';
import { trace } from './traces';
import { statsOf } from './user-stats';

const access = { staff: StatisticsPermission };
const isAddress = (link: string): boolean => !link || /^https:\/\/[^\s/]+\.[^\s/]+/.test(link);

/** Whose address book it is, for staff. */
export const keeperOfContact = extend(clients, {
  relations: { user: { of: 'user', found: ({ accountId }, { store }) => store.find(userTable, accountId) } },
  filters: { has_real_user: ({ relation_id }, asked) => !!relation_id === (asked === '1') },
});

/**
 * Built from the keys of socialNetworks, so a network added there can be sent here at once. The
 * cast gives back the key names that Object.fromEntries loses, and the minimum of 0 lets a link be
 * emptied.
 */
const linkFields = allOptional(
  Object.fromEntries(Object.keys(socialNetworks).map((key) => [key, text(300, 0)])) as Record<
    keyof typeof socialNetworks,
    ReturnType<typeof text>
  >,
);

/**
 * One page of the address book. Filtering and sorting come before paging, so the pagination counts
 * matches and the order holds across pages.
 */
function contactsOf(call: Call) {
  // The book belongs to the account, so for a member of a team it is that of the landlord.
  const { accountId } = userIn(call);
  const { role = UserClientRole.Tenant, q = '', connection } = call.query;
  const fits = containing<ClientRow>((contact) => [nameOf(contact), contact.email, contact.phone]);
  // `connection` works in three ways: missing or "all" keeps everybody, "connected" keeps accepted
  // contacts, and another value keeps those not accepted.
  const found = call.store
    .by(clients, 'accountId', accountId)
    .filter((contact) => contact.role === role && !contact.is_applicant)
    .filter(({ status }) => !connection || connection === 'all' || (status === ContactStatus.Accepted) === (connection === 'connected'))
    .filter((contact) => !q || fits(contact, q, call, 'q', {}))
    .sort((one, other) => nameOf(one).localeCompare(nameOf(other)));
  const { list, pagination } = call.page(found);
  return {
    list: list.map((contact) => {
      const { id, email, phone, status, relation_id } = contact;
      // Having an account and being connected are separate: a contact who hasn't accepted yet may
      // already have a user here, and one without an account gets null.
      const account = call.store.find(userTable, relation_id);
      return {
        id,
        name: nameOf(contact),
        email,
        phone,
        is_connected: status === ContactStatus.Accepted,
        user: account ? { id: account.id, role: account.role, organization: account.organization } : null,
      };
    }),
    pagination,
  };
}

export const userPageRoutes = routes((api) => {
  // The figures follow the role stored with the user, not the one in the path.
  api.get('/admin/users/stats/:role/:id', access, (call) => statsOf(call, userIn(call)));
  api.get('/admin/users/:id/connections', access, contactsOf);

  // customerIn runs twice: the inner call finds the user of the path, the outer one the holder of
  // their account. Links and traces both go to that holder.
  api.put('/admin/users/:id/social_media', mayEdit, (call) => {
    // A team has those of its landlord.
    const user = customerIn(call, customerIn(call).accountId);
    const links = call.body(linkFields);
    // All links are tested before anything is stored, so one wrong link refuses the whole request,
    // with an error under each wrong key.
    const wrong = Object.entries(links).filter(([, link]) => !isAddress(link ?? ''));
    if (wrong.length) throw invalid(Object.fromEntries(wrong.map(([key]) => [key, 'This is no address. It begins with "https://".'])));
    const former = user.social_media ?? {};
    // Networks missing from `links` keep their former value, because the sent ones are laid over
    // them.
    call.store.change(users, user.id, { social_media: { ...former, ...links } as Record<string, string> });
    for (const [key, link = ''] of Object.entries(links)) {
      const name = socialNetworks[key as keyof typeof socialNetworks];
      const text = `the link to ${name} from ${former[key] || 'none'} to ${link || 'none'}`;
      // A missing link and an empty one count as the same, so saving a form unchanged leaves no
      // trace.
      if ((former[key] ?? '') !== link) trace(call, user, TimelineAction.ChangedPart, { text });
    }
  });

  api.get('/admin/users/:id/acquisition', access, async (call) => {
    // Both ways lead to the address of the file.
    void call.query['file_url'];
    const { acquisition, created_at, firstName, lastName } = userIn(call);
    // Without a known origin there is nothing to print, so no file is made.
    if (!acquisition) throw notFound('It is not known how this user has come.');
    const title = `Acquisition: ${firstName} ${lastName}`;
    // Both texts come from the user and are put into markup, hence the escaping. The day of the
    // sign-up is told in the time zone of the call.
    const content = await printMarkup(
      `<h1>${escapeHtml(title)}</h1><p><strong>${escapeHtml(acquisition)}</strong></p><p>Signed up on ${dayOf(call.zone, created_at)}</p>`,
    );
    return { file_url: tellPdf(call, title, content) };
  });

  api.get('/admin/contacts', access, (call) => {
    // Made once for the call, then asked about the keeper of each contact. Applicants are sorted
    // out first, which spares looking up their keeper.
    const isOurs = isListed(call);
    const isAsked = ({ accountId, is_applicant }: ClientRow) => !is_applicant && isOurs(call.store.find(userTable, accountId)!);
    return listDocument(call, clients, call.store.all(clients).filter(isAsked));
  });
});

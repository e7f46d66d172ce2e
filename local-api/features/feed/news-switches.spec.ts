/*
 * Lets some days go by in one store with nearly all features loaded, and checks that each
 * notification switch of landlords, professionals, tenants and owners has a mail behind it. `live`
 * runs once before the tests, acts for several users, moves the clock and returns everything that
 * was sent. The tests then only compare this list with `table`, where a row names the switch, the
 * receiver, the text and the link. A last test reads the same mails for names that a member with
 * narrow permissions must not see.
 */
import '@angular/localize/init';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { GlobalNotificationReceiver as Receiver } from '@app/back-office/content/api/notification-types';
import { notificationConfigs } from '@app/features/account-settings/api/notification-config';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { DocumentElementKey, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { allSectionKeys } from '@app/features/team/api/section-keys';
import { routes } from '../../core/feature';
import { HOME_ZONE, MINUTES_PER_DAY } from '../../core/time';
import { feedTable } from '../../core/tables';
import { type TestClient, testApi } from '../../testing/test-api';
import { plainInvoice } from '../accounting/rows';

/**
 * `about` is the switch that governs the mail, and is absent where there is none. A missing `way`
 * means an e-mail.
 */
interface Mail {
  to: string;
  about?: Key;
  subject: string;
  text: string;
  link: string;
  way?: string;
}

const known = ['accounts', 'configuration', 'switches'];
/**
 * Reads the folders beside this one, so a new feature takes part without being listed here, unless
 * its name stands in `known`.
 */
const features = readdirSync(join(import.meta.dirname, '..')).filter((name) => !known.includes(name));
const client = await testApi(features, [
  routes((api) => {
    /** What stands in somebody's feed happens again, one by one. */
    api.post('/again/:id', (call) => {
      // The id is dropped so that the copy becomes a new row. With caused_by emptied, nobody is
      // passed over as the one who brought the news about.
      for (const { id: _id, ...item } of call.store.by(feedTable, 'accountId', call.id)) {
        call.store.add(feedTable, { ...item, caused_by: null, created_at: call.now });
        // Closes the change after each row. Left to the end, the whole feed would count as one
        // change and be mailed as a single message with a number in its subject.
        call.land();
      }
    });
    // Reads and writes rows of a table by its name alone, for what the tests can't reach through
    // the pages.
    api.get('/rows/:type', ({ asked, store }) => store.all({ type: asked.params['type']! }));
    api.post('/rows/:id', (call) => {
      const { type, ...changes } = call.sent(() => true) as { type: string };
      // An id of 0 stands for a new row, any other changes the row with that id.
      if (call.id) call.store.change({ type }, call.id, changes);
      else call.store.add({ type }, changes);
    });
  }),
]);

/**
 * All users and the visitor share this one store, as one person's action has to reach the others.
 */
const store = 'switches';
const open = (name: string): Promise<TestClient> => client(store).signIn(name);
/** Marcus Reed lets Oak House to Ethan Brooks, works for Grace Whitfield, and gives work to Diego Moreno. */
const [LEASE, ETHAN, GRACE, POLICY, BOUNCING] = [10_101, 211, 201, 1, 5];
/**
 * Requests in the seeds, by the part they play: one that is worked on and resolved, one that is
 * canceled, and one that waits for the owner to choose a quote.
 */
const [OF_DIEGO, OF_ETHAN, TO_APPROVE] = [1215, 1201, 1206];

/**
 * The envelope that JSON:API bodies come in.
 */
const document = (type: string, attributes: object) => ({ data: { type, attributes } });
/**
 * Counts from the real date in the home zone, not from the clock that the test moves. After three
 * days have been passed, dayIn(4) is therefore tomorrow for the store. The Canadian locale writes
 * dates as year, month and day, the form that rows hold.
 */
const dayIn = (days: number) => addDays(new Date().toLocaleDateString('en-CA', { timeZone: HOME_ZONE }), days);

/** In all conversations of a channel. */
async function write(by: TestClient, channel: string): Promise<void> {
  // Sends the same words to each conversation of the channel that the writer can list. Rows in
  // `table` find these mails by “Is Monday fine”.
  const { data } = (await by.get(`/messenger/threads?channel=${channel}`)).body;
  for (const { id } of data) await by.post(`/messenger/threads/${id}/messages`, { body: 'Is Monday fine?', files: [] });
}

async function signLease(pm: TestClient, tenant: TestClient): Promise<void> {
  const elements = [{ token: 'his', type: DocumentElementType.Custom, field_key: DocumentElementKey.Signature, assignee_id: ETHAN }];
  const agreement = { name: 'Rules', source_type: DocumentSourceType.TextEditor, content: '<p>Be kind.</p>', elements };
  // Puts up a single agreement with one field for a signature, and names the tenant as the only
  // signer.
  await pm.put(`/leases/agreements/${LEASE}`, { agreements: [agreement], signers: [ETHAN] });
  // The tenant reads the agreement back, because signing sends its id and updated_at along. Only
  // the first agreement is taken.
  const [{ id, updated_at }] = (await tenant.get(`/tenant/rentals/${LEASE}/agreements`)).body;
  const signature = { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' };
  await tenant.post(`/tenant/rentals/${LEASE}/sign`, { agreements: [{ id, updated_at, elements: [] }], signature });
}

/**
 * Pays one fixed invoice, 9800, in the three steps of a checkout. The token from the first step
 * ties the other two to it, and authorizing has to come before capturing.
 */
async function pay(tenant: TestClient, source_id: number): Promise<void> {
  // `table` leaves the amount for this invoice open and only looks for some sum in dollars, so
  // 99,999 isn't repeated there.
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9800, amount: 99_999 }] })).body;
  await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id });
  await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`);
}

/** What happens in some days, as far as somebody may hear of it. */
async function live(): Promise<Mail[]> {
  const [pm, tenant, pro, staff] = [await open('pm'), await open('tenant'), await open('pro'), await open('staff')];
  // The keys are also the names to sign in with, which is what `pass` uses them for.
  const everybody = { pm, tenant, pro, staff };
  // Staff alone calls the route for rows. With 0 as the id this adds a row.
  const change = (type: string, id: number, changes: object) => staff.post(`/rows/${id}`, { type, ...changes });
  // Moves the clock of the store, then signs everybody in again, so that the calls after a jump of
  // days run in fresh sessions.
  const pass = async (minutes: number) => {
    await staff.post('/dev/clock', { minutes });
    for (const [name, who] of Object.entries(everybody)) await who.signIn(name);
  };
  const actions = { view: true, create: true, edit: true };
  // The assistant may view and edit every section but contacts and properties. Editing is needed,
  // since somebody who may only view gets no mails, and the last test would then have nothing to
  // look at.
  const permissions = allSectionKeys.flatMap((section) => (['contacts', 'properties'].includes(section) ? [] : { section, actions }));
  await staff.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
  // Plays the seeded feeds again for five accounts. This follows the permissions, so that the
  // assistant's mails are already written with names hidden.
  for (const accountId of [1, 2, 4, 5, 6]) await staff.post(`/again/${accountId}`);

  // The same store, but signed in as nobody, as a visitor to the website would be.
  const visitor = client(store);
  // Takes the id of the first rental linked from the page, 36 characters of hex digits and dashes.
  // If the page links none, the match is null and `live` stops here with an error.
  const [, uuid] = /\/rentals\/([\da-f-]{36})/.exec((await visitor.get('/pages/sites/bennett/rentals')).body.body)!;
  const person = { name: 'Ada Wolf', email: 'ada@mail.test', phone: '+1 (212) 555-0199' };
  // The question belongs to a listing and the message to the website as a whole, which `table`
  // tells apart as two switches.
  await visitor.post(`/v1/listings/${uuid}/questions`, { ...person, message: 'Is there a garden?' });
  await visitor.post('/listing_website/contact_us', { ...person, website_id: 1, message: 'Hello' });

  const post = { name: 'Curtains', type: 'sponsored', details: { text: 'New curtains', url: 'https://curtains.test' } };
  // Making the post sends nothing yet; that takes the second call, with the id from the first.
  const { id: postId } = (await staff.post('/admin/feeds', { ...post, receiver_type: Receiver.Landlord })).body;
  await staff.post(`/admin/feeds/${postId}/send`);

  // The source is the account whose payments bounce, so this one payment yields both a mail when
  // it sets out and one when it fails.
  await pay(tenant, BOUNCING);
  await signLease(pm, tenant);
  const users = (await staff.get('/rows/user')).body as { id: number; email: string }[];
  // The task is given by id, which is looked up by address here rather than fixed.
  const assignee_id = users.find(({ email }) => email === 'office@demo.test')!.id;
  await pm.post('/tasks', document('task', { title: 'Call the plumber', property_id: 101, assignee_id }));
  // Two quotes, so that the owner has something to choose from.
  const asked = { maintenance_request_id: TO_APPROVE, owner_id: GRACE, bids: [{ amount: 120 }, { amount: 99.5 }] };
  await pm.post('/maintenance_requests/owner_approvals', document('maintenance_request_approval', asked));
  // Work starts before it is resolved, because the service pro is expected to hear of both: “In
  // progress: Water stain” and then “Resolved: Water stain”.
  await pm.patch(`/maintenances/${OF_DIEGO}`, document('maintenance_request', { status: MaintenanceStatus.InProgress }));
  await pm.put(`/maintenance_requests/${OF_DIEGO}/resolve`, { has_returned_key: true });
  // Another request takes the status that its tenant hears of, so the two cases don't mix.
  await pm.patch(`/maintenances/${OF_ETHAN}`, document('maintenance_request', { status: MaintenanceStatus.Canceled }));
  const requests = (await staff.get('/rows/maintenance_request')).body as { id: number; accounts: number[]; numbers: number[] }[];
  const { accounts, numbers } = requests.find(({ id }) => id === TO_APPROVE)!;
  // The two lists run side by side, an account and its own number for the request. The tenant's
  // account 4 is added with 99,999, which is why the tenant's link in `table` ends in that number
  // and not in the request's id.
  await change('maintenance_request', TO_APPROVE, { accounts: [...accounts, 4], numbers: [...numbers, 99_999] });

  const contacts = (await staff.get('/rows/userClient')).body as { id: number; accountId: number; relation_id: number }[];
  // The bill needs the manager's contact for the service pro, not the user's own id: relation_id
  // leads from one to the other.
  const diego = contacts.find(({ accountId, relation_id }) => accountId === 2 && relation_id === 6)!.id;
  // Common ground of the three invoices below, all of the manager's account and for the same
  // lease.
  const invoice = {
    ...plainInvoice,
    accountId: 2,
    currency: 'USD',
    property_id: 101,
    unit_id: LEASE,
    lease_id: LEASE,
    created_at: '2026-01-01 00:00:00',
  };
  const income = { ...invoice, section: 'property_income', category: 'income', client_ids: [ETHAN] };
  // Due on day 2, so the clock first passes the day itself and then the days after it. The same
  // $61.00 is expected as posted, as due today and as overdue.
  await change('transaction', 0, { ...income, account_id: 98, amount: 61, date: dayIn(2) });
  // Dated day 9, beyond the seven days and some minutes that pass in all. The late fee is thus
  // told of as posted, but never falls due.
  await change('transaction', 0, { ...income, account_id: 98, amount: 25, date: dayIn(9), is_latefee: true });
  // The request ties the expense to work done, and the contact to the service pro, who is expected
  // to hear of an invoice for $90.00.
  const expense = { ...invoice, section: 'property_expense', category: 'expense', client_ids: [diego], request_id: OF_DIEGO };
  await change('transaction', 0, { ...expense, account_id: 98, amount: 90, date: dayIn(9) });

  // The manager writes in each channel, then the tenant writes back in two of them, so that both
  // sides have messages that nobody has read.
  for (const channel of ['tenant', 'owner', 'professional', 'maintenance_requests']) await write(pm, channel);
  await write(tenant, 'client');
  await write(tenant, 'maintenance_requests');
  // Nobody opens the conversations meanwhile, so the messages are still unread as the time passes.
  await pass(16);
  await write(pm, 'maintenance_requests');

  // Mornings are told from the second one on. Which of them comes last depends on the hour of this test.
  const rise = { type: 'increase', method: 'fixed', amount: 50, percent: null, start_date: dayIn(7) };
  // A rise by a fixed 50. The tenant's row in `table` expects the sum after it, $3,150.00.
  await change('leases', LEASE, { increase_rent: rise });
  // With an end on day 9, the second morning is seven days ahead of it, which gives the tenant's
  // mail “in 7 days”.
  await change('contact_insurance', POLICY, { expiration_date: dayIn(9) });
  // Takes in the second morning and, whatever the hour of the start, the day on which the invoice
  // of $61.00 is due.
  await pass(3 * MINUTES_PER_DAY);
  // Brings the end forward to the day after the store's present one. It then falls into the next
  // four days, for the mail that says the insurance ends today.
  await change('contact_insurance', POLICY, { expiration_date: dayIn(4) });
  await pass(4 * MINUTES_PER_DAY);
  return (await staff.get('/dev/mail')).body;
}

/**
 * Filled once and shared by all tests below, which only read it.
 */
const mails: Mail[] = [];
// Stands outside the groups, so it runs before any of them. All the days take long to play, hence
// a limit of three minutes.
beforeAll(async () => void mails.push(...(await live())), 180_000);

/** Whatever isn't Olivia Bennett's is Marcus Reed's. */
const table: Readonly<Record<string, readonly (readonly [what: string, about: Key, to: string, text: RegExp, link: RegExp])[]>> = {
  landlord: [
    ['a message on the website', Key.Leads, 'landlord@', /Ada Wolf/, /^\/leads\/\d+\/view$/],
    ['a question about a listing', Key.ListingInquiries, 'landlord@', /Ada Wolf about Birch Court, Unit 3/, /^\/leads\/\d+\/view$/],
    ['a message that nobody has read', Key.Communication, 'office@', /Ethan Brooks.*Is Monday fine/s, /^\/messages\?threadId=1$/],
    ['an application', Key.ApplicationReceived, 'landlord@', /Ethan Brooks for Station Loft/, /^\/applications\/\d+\/details$/],
    [
      'a bank payment that sets out',
      Key.PaymentsInitiated,
      'pm@',
      /\$[\d,.]+ from Ethan Brooks.*Oak House/s,
      /^\/transactions\/9800\/details$/,
    ],
    ['a payment that has arrived', Key.PaymentsSuccessfully, 'pm@', /Naomi Brooks.*\$24\.00.*Oak House/s, /^\/transactions\/\d+\/details$/],
    ['a payment that has bounced', Key.PaymentsFailed, 'pm@', /Ethan Brooks.*\$[\d,.]+.*Oak House.*open again/s, /^\/settings\/payments$/],
    ['a task', Key.TasksAssigned, 'office@', /Call the plumber.*Oak House/s, /^\/todo\/\d+\/view$/],
    ['somebody who accepts', Key.Connection, 'landlord@', /Ethan Brooks has accepted/, /^\/users\/tenants\/101\/view$/],
    ['a warranty that ends', Key.Equipments, 'member@', /Linden House.*expires/, /^\/equipment\/1\/view$/],
    [
      'a screening that is asked for',
      Key.ScreeningRequestSent,
      'landlord@',
      /Tara Moss for Birch Court, Unit 4/,
      /^\/(applications\/|feed)/,
    ],
    ['a screening that nobody goes through', Key.ScreeningRequestCanceled, 'pm@', /Omar Haddad.*Harbor Tower/s, /^\/applications\//],
    ['a report', Key.ScreeningReportReady, 'pm@', /Priya Nair for Harbor Tower, Unit 1C/, /^\/applications\/103\/screening\/106$/],
    ['a bill of a service pro', Key.InvoicesPosted, 'landlord@', /\$85\.00.*Diego Moreno.*Linden House/, /^\/maintenance\/\d+\/view$/],
    ['rent that is due', Key.InvoicesDue, 'pm@', /\w+: \$[\d,.]+/, /^\/transactions$/],
    ['rent that is overdue', Key.InvoicesOverdue, 'pm@', /\w+: \$[\d,.]+/, /^\/transactions$/],
    ['a lease that ends', Key.LeaseExpired, 'landlord@', /Ethan Brooks expires in 30 days/, /^\/users\/tenants\/101\/leases\/101$/],
    [
      'insurance that is about to end',
      Key.LeaseInsurance,
      'office@',
      /Ethan Brooks ends on .*Oak House/s,
      /\/leases\/10101\?tab=insurance$/,
    ],
    ['insurance that ends', Key.LeaseInsuranceExpired, 'office@', /Ethan Brooks ends today.*Oak House/s, /\/leases\/10101\?tab=insurance$/],
    ['a signature', Key.LeaseSigned, 'office@', /Oak House is signed/, /\/leases\/10101\?tab=agreement$/],
    ['a request', Key.MaintenanceNewRequest, 'member@', /Ethan Brooks regarding .*Linden House/, /^\/maintenance\/\d+\/view$/],
    [
      'a decision of the owner',
      Key.MaintenanceStatusChanges,
      'member@',
      /Grace Whitfield.*\$420\.00.*Linden House/s,
      /^\/maintenance\/\d+\/view$/,
    ],
    [
      'a message about a request',
      Key.MaintenanceRequestMessage,
      'pm@',
      /Ethan Brooks about “Kitchen tap drips”, Oak House/,
      /&channel=maint/,
    ],
    ['work that is done', Key.MaintenanceRequestResolved, 'landlord@', /Diego Moreno.*Linden House/, /^\/maintenance\/\d+\/view$/],
    ['an offer', Key.Marketing, '+12125550101', /New curtains/, /^https:\/\/curtains/],
  ],
  professional: [
    ['a message that nobody has read', Key.Communication, 'pro@', /Marcus Reed.*Is Monday fine/s, /^\/messages\?threadId=34$/],
    ['a job nearby', Key.JobLead, 'pro@', /New job/, /^\/maintenance\/search$/],
    [
      'a bank payment that sets out',
      Key.PaymentsInitiated,
      'pro@',
      /\$230\.00 from Olivia Bennett.*Linden House/s,
      /^\/transactions\/1013\/details$/,
    ],
    ['a payment that has arrived', Key.PaymentsSuccessfully, 'pro@', /Olivia Bennett.*\$230\.00/s, /^\/transactions\/1013\/details$/],
    ['a payment that has bounced', Key.PaymentsFailed, 'pro@', /Olivia Bennett.*\$230\.00/s, /^\/settings\/payments$/],
    ['a request', Key.MaintenanceNewRequest, 'pro@', /Reed Property Management.*Oak House/, /^\/maintenance\/\d+\/view$/],
    [
      'another status',
      Key.MaintenanceStatusChanges,
      'pro@',
      /In progress: Water stain.*Reed Property.*Harbor Tower/s,
      /^\/maintenance\/\d+\/view$/,
    ],
    [
      'a message about a request',
      Key.MaintenanceRequestMessage,
      'pro@',
      /Marcus Reed about “Gutter is loose”/,
      /&channel=maintenance_requests$/,
    ],
    [
      'work that counts as done',
      Key.MaintenanceRequestResolved,
      'pro@',
      /Resolved: Water stain.*Reed Property/s,
      /^\/maintenance\/\d+\/view$/,
    ],
    [
      'an invoice for their work',
      Key.MaintenanceNewInvoice,
      'pro@',
      /\$90\.00.*Reed Property.*Oak House/s,
      /^\/transactions\/\d+\/details$/,
    ],
    ['an offer', Key.Marketing, '+12125550106', /New curtains/, /^https:\/\/curtains/],
  ],
  tenant: [
    ['homes that fit', Key.NewMatches, 'tenant@', /4 new rentals/, /^\/applications\/listings\/search$/],
    ['a message that nobody has read', Key.Communication, 'applicant@', /Reed Property/, /^\/messages\?threadId=\d+$/],
    ['a screening that is taken back', Key.Application, 'tenant@', /Reed Property.*Maple Court/, /^\/applications\//],
    ['another rent for a home they like', Key.Listings, 'tenant@', /Birch Court, Unit 3/, /^http:\/\/bennett\..*\/rentals\//],
    ['their bank payment that sets out', Key.PaymentsInitiated, 'tenant@', /\$[\d,.]+ to Reed Property.*Oak House/s, /^\/transactions/],
    [
      'their payment that has arrived',
      Key.PaymentsSuccessfully,
      'tenant@',
      /to Olivia Bennett.*\$2,650\.00/s,
      /^\/transactions\/9700\/details$/,
    ],
    [
      'their payment that has bounced',
      Key.PaymentsFailed,
      'tenant@',
      /Reed Property.*\$[\d,.]+.*Oak House.*open again/s,
      /^\/transactions\/9800\/details$/,
    ],
    ['an automatic payment that stops', Key.PaymentsAutopayChanged, 'tenant@', /bank account has been removed/, /^\/rentals\/autopay/],
    ['an automatic payment tomorrow', Key.PaymentsAutopayInitiated, 'tenant@', /tomorrow/, /^\/rentals\/autopay/],
    ['an invoice', Key.InvoicesPosted, 'tenant@', /\$61\.00 by Reed Property.*Oak House/s, /^\/rentals\/10101\/view$/],
    ['rent that is due', Key.InvoicesDue, 'tenant@', /\$61\.00 is due today.*Oak House/s, /^\/transactions\/\d+\/details$/],
    ['rent that is overdue', Key.InvoicesOverdue, 'tenant@', /\$61\.00 is overdue.*Oak House/s, /^\/transactions\/\d+\/details$/],
    ['a late fee', Key.InvoicesLateFeePosted, 'tenant@', /\$25\.00 by Reed Property.*Oak House/s, /^\/rentals\/10101\/view$/],
    ['a lease', Key.LeaseShared, 'tenant@', /Reed Property.*Oak House/, /^\/rentals\/10101\/view$/],
    ['an agreement to sign', Key.LeaseSignatureInsuranceRequired, 'tenant@', /Oak House.*Reed Property/s, /^\/rentals\/10101\/agreement$/],
    ['insurance that ends', Key.LeaseInsuranceExpired, 'tenant@', /in 7 days.*Oak House/s, /^\/rentals\/10101\/view\?tab=insurance$/],
    ['another rent', Key.LeaseRentChanged, 'tenant@', /\$3,150\.00.*Oak House.*Reed Property/s, /^\/rentals\/10101\/view$/],
    [
      'a request',
      Key.MaintenanceNewRequest,
      'tenant@',
      /Toilet keeps running.*Reed Property.*Maple Court/s,
      /^\/maintenance\/99999\/view$/,
    ],
    [
      'another status',
      Key.MaintenanceStatusChanges,
      'tenant@',
      /Canceled: Kitchen tap.*Reed Property.*Oak House/s,
      /^\/maintenance\/1201\/view$/,
    ],
    [
      'a message about a request',
      Key.MaintenanceRequestMessage,
      'tenant@',
      /Reed Property Management about “Kitchen tap drips”/,
      /&channel=maintenance_requests$/,
    ],
    ['work that is done', Key.MaintenanceRequestResolved, 'tenant@', /Reed Property.*Oak House/, /^\/maintenance\/1201\/view$/],
    ['an offer', Key.Marketing, '+12125550104', /New curtains/, /^https:\/\/curtains/],
  ],
  owner: [
    ['a message that nobody has read', Key.Communication, 'owner@', /Reed Property.*Is Monday fine/s, /^\/messages\?threadId=33$/],
    [
      'a bank payment that sets out',
      Key.PaymentsInitiated,
      'owner@',
      /\$600\.00 from Reed Property.*Maple Court/s,
      /^\/transactions\/\d+\/details$/,
    ],
    ['a payment that has arrived', Key.PaymentsSuccessfully, 'owner@', /\$600\.00.*Maple Court/s, /^\/transactions/],
    ['a payment that has bounced', Key.PaymentsFailed, 'owner@', /Reed Property.*\$600\.00.*Maple Court/s, /^\/settings\/payments$/],
    ['quotes to choose from', Key.BidsApproval, 'owner@', /Toilet keeps running.*Reed Property/s, /^\/maintenance\/\d+\/view$/],
    ['an offer', Key.Marketing, '+12125550105', /New curtains/, /^https:\/\/curtains/],
  ],
};

// One group for each role, and in it one test for each row. The first three columns go into the
// title, so a failure names the event, the switch and the receiver.
describe.each(Object.entries(table))('a %s hears of', (role, rows) => {
  it.each(rows)('%s by the switch "%s": %s', (_what, about, to, text, link) => {
    // The receiver is compared by its beginning: “pm@” stands for an address whatever follows,
    // while phone numbers are written out in full.
    const own = mails.filter((mail) => mail.about === about && mail.to.startsWith(to));
    // Subject and text are joined by a line break, so a pattern that spans both needs the `s`
    // flag. Links to the app lose their host and keep the path; links to other places, such as a
    // listing on a landlord's website, stay whole.
    const told = own.map((mail) => [`${mail.subject}\n${mail.text}`, mail.link.replace(/^http:\/\/app\.[^/]*/, '')]);
    // One mail has to fit both the text and the link. Other mails under the same switch don't
    // matter.
    expect(told).toContainEqual([expect.stringMatching(text), expect.stringMatching(link)]);
  });

  // Holds the table and the settings together in both directions: a switch without a row fails,
  // and so does a row that is doubled or whose switch is gone.
  it('nothing else: each switch has something behind it', () => {
    // A group with parts of its own is replaced by them, since the switches sit on the parts. For
    // a group without any, its own name counts.
    const switches = notificationConfigs[role as keyof typeof notificationConfigs].flatMap(({ name, subGroups }) =>
      subGroups ? subGroups.map((each) => each.name) : name,
    );
    // New devices are told of where somebody signs in.
    expect(rows.map(([, about]) => about).sort()).toEqual(switches.filter((name) => name !== Key.Security).sort());
  });
});

it('names no home to a member whose pages hide them, and tenants only where people apply, write or need a repair', async () => {
  const staff = await open('staff');
  // Names of the homes of account 2, the team that the assistant belongs to.
  const homes = ((await staff.get('/rows/property')).body as { accountId: number; name: string }[]).filter(
    ({ accountId }) => accountId === 2,
  );
  // Leads are asked for by name of the home.
  const own = mails.filter(({ about, to }) => to.startsWith('assistant@') && about !== Key.Leads && about !== Key.ListingInquiries);
  // Guards the two checks below, which would pass without proving anything if the assistant had
  // got no mails.
  expect(own.length).toBeGreaterThan(20);
  // Searches the mail as a whole, written as JSON, so a name is also found in the subject, the
  // link or any other field.
  const naming = (names: readonly string[]) => (mail: Mail) => names.some((name) => JSON.stringify(mail).includes(name));
  expect(own.filter(naming(homes.map(({ name }) => name)))).toEqual([]);
  // Picks mails by how their switch begins. These are the matters of accounting, leases and
  // payments, where hideNames covers contacts too; elsewhere a tenant's name may stand.
  expect(own.filter(({ about }) => /^(invoices|lease|payments)/.test(about!)).filter(naming(['Ethan Brooks', 'Naomi Brooks']))).toEqual([]);
});

/*
 * Lets staff create, switch and list campaigns, and draws the figures about them. Nothing is kept
 * as a running total: tell and the figures count rows of happenings at each request. happenedIn
 * narrows these rows to the asked time and campaign; overTime makes a chart of them, and goneOn
 * compares two steps. The entries of figures become routes of their own at the end.
 */
import { CacActivitySeries, type Campaign, type CampaignActivity } from '@app/back-office/campaigns/campaign';
import { CampaignPermission } from '@app/back-office/shell/api/staff-permissions';
import type { ChartAnswer } from '@app/ui/display/chart/chart-data';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { text, yesNo } from '../../core/fields';
import { readRange } from '../../core/query';
import { isWithin } from '../../core/time';
import { fileSent } from '../files/row-files';
import { files, tellFile } from '../files/stored-files';
import { chartOverTime } from '../statistics/counting';
import { readCampaign, templateFile } from './campaign-file';
import { type CampaignRow, CampaignStep, type HappeningRow, campaignContacts, campaigns, happenings } from './campaigns';

const { Answered, Deleted, EmailsSent, Invited, Onboarded, Registered, ViewedProfile } = CampaignStep;

/**
 * A set, since a contact can have several rows for one step, such as a first e-mail and a
 * reminder.
 */
const people = (rows: readonly HappeningRow[]): Set<number> => new Set(rows.map(({ contact_id }) => contact_id));

/**
 * The id of the errors file is taken out of the answer, and a URL stands in its place, or null
 * when there is no such file.
 */
function tell(call: Call, { errors_file_id, ...campaign }: CampaignRow): Campaign {
  const happened = call.store.by(happenings, 'campaign_id', campaign.id);
  const of = (step: CampaignStep) => happened.filter((row) => row.step === step);
  const errors = call.store.find(files, errors_file_id);
  return {
    ...campaign,
    errors_file_url: errors ? tellFile(call, errors, call.origin).file_url : null,
    meta: {
      contacts_count: call.store.by(campaignContacts, 'campaign_id', campaign.id).length,
      // Each contact is written to for one renter, and perhaps reminded.
      matches_count: people(of(EmailsSent)).size,
      sent_emails_count: of(EmailsSent).length,
      sign_ups_count: of(Registered).length,
    },
  };
}

function campaignIn({ id, store }: Call): CampaignRow {
  const found = store.find(campaigns, id);
  if (!found) throw notFound();
  return found;
}

async function create(call: Call): Promise<Campaign> {
  const { file, name } = call.body({ file: fileSent, name: text(255) });
  if (!file) throw invalid({ file: 'Required field' });
  // Reads the file before anything is added, so a refused one throws and leaves no campaign
  // behind.
  const { contacts, errors } = await readCampaign(call, file);
  const added = call.store.add(campaigns, { name, is_active: false, synced_at: call.now, started_at: null, errors_file_id: errors?.id });
  for (const contact of contacts) call.store.add(campaignContacts, { campaign_id: added.id, ...contact });
  return tell(call, added);
}

function change(call: Call): Campaign {
  const { id, started_at } = campaignIn(call);
  const { is_active } = call.body({ is_active: yesNo });
  // Keeps the first start: switching a campaign off and on again doesn't move it, and one that was
  // never switched on keeps null.
  return tell(call, call.store.change(campaigns, id, { is_active, started_at: started_at ?? (is_active ? call.now : null) }));
}

/** What happened in the asked time, in the asked campaign or in all. */
function happenedIn(call: Call, step: CampaignStep): HappeningRow[] {
  const { campaign_id, date } = call.query;
  // Campaigns are the main organization's own.
  void call.query['organization'];
  const isAsked = isWithin(call.zone, readRange('date', date));
  // Without a campaign the rows of all campaigns count.
  const rows = campaign_id ? call.store.by(happenings, 'campaign_id', Number(campaign_id)) : call.store.all(happenings);
  return rows.filter((row) => row.step === step && isAsked(row.at));
}

function overTime(call: Call, step: CampaignStep): ChartAnswer {
  const found = happenedIn(call, step).map((row) => ({ row, when: row.at }));
  // Gets the same range that happenedIn has filtered by, so the axis and the rows agree.
  return chartOverTime(call, found, [{ label: step }], readRange('date', call.query['date']));
}

/** Of those who came so far in this time: how many have gone on since, and how many haven't. */
function goneOn(call: Call, from: CampaignStep, to: CampaignStep): { yes: number; no: number } {
  const came = people(happenedIn(call, from));
  // The later step is looked for at any time, not just in the asked range; otherwise people who
  // came near its end would seem to have stopped. If 10 came and 4 of them have the later step,
  // this gives yes 4 and no 6.
  const yes = people(call.store.all(happenings).filter(({ contact_id, step }) => step === to && came.has(contact_id))).size;
  return { yes, no: came.size - yes };
}

/** As counts or, asked for `over_time`, as a series. */
const either = (step: CampaignStep, count: (call: Call) => object) => (call: Call) =>
  call.query['over_time'] ? { data: overTime(call, step) } : count(call);

/**
 * The keys are parts of the paths below, so renaming one changes its address. Those wrapped in
 * either can also answer with a chart.
 */
const figures: Readonly<Record<string, (call: Call) => object>> = {
  sent_emails: either(EmailsSent, (call) => ({ sent: happenedIn(call, EmailsSent).length })),
  public_views: either(ViewedProfile, (call) => {
    const { no, yes } = goneOn(call, EmailsSent, ViewedProfile);
    return { viewed: yes, ignored: no };
  }),
  landlords_apply_to_invite: (call) => {
    const { no, yes } = goneOn(call, ViewedProfile, Invited);
    return { invited: yes, ignored: no };
  },
  registered_users: either(Registered, (call) => {
    const { no, yes } = goneOn(call, Invited, Registered);
    return { registered: yes, ignored: no };
  }),
  // Counts rows rather than people, unlike the figures built on goneOn.
  deleted_users: (call) => ({ deleted: happenedIn(call, Deleted).length }),
  users_passed_on_boarding: (call) => {
    const { no, yes } = goneOn(call, Registered, Onboarded);
    return { completed: yes, not_completed: no };
  },
  first_premium_lead_action: (call) => {
    // Whoever signs up has the renter of their e-mail as the first lead.
    const registered = people(happenedIn(call, Registered));
    const answers = call.store.all(happenings).filter(({ contact_id, step }) => step === Answered && registered.has(contact_id));
    const count = (asked: HappeningRow['answer']) => answers.filter(({ answer }) => answer === asked).length;
    // Relies on at most one answer for each contact: with 10 registered and 7 answers, 3 have done
    // nothing yet.
    return { invited: count('invited'), ignored: count('ignored'), none: registered.size - answers.length };
  },
};

export const campaignRoutes = routes((api) => {
  const access = { staff: CampaignPermission, isCommon: true };
  api.get('/admin/cac_campaigns', access, (call) => {
    // The automatic one stands first, then the newest.
    const [automatic, ...others] = call.store.all(campaigns);
    const { list, pagination } = call.page([...(automatic ? [automatic] : []), ...others.reverse()]);
    return { list: list.map((campaign) => tell(call, campaign)), pagination };
  });
  api.post('/admin/cac_campaigns', access, create);
  api.patch('/admin/cac_campaigns/:id', access, change);
  // The template is written and stored anew for each request, as templateFile ends in addFile.
  api.get('/admin/cac_campaigns/template', access, (call) => ({ file_url: tellFile(call, templateFile(call), call.origin).file_url }));
  api.get('/admin/cac_campaigns/activity', access, (call) =>
    Object.values(CacActivitySeries).map((step): CampaignActivity => {
      const { chart = [], type } = overTime(call, step);
      // The first entry of the second and third rows is a label, not a value, and is skipped. The
      // cast states the shape that a chart with a single series has.
      const [axisPoints, [, ...titles], [, ...cac]] = chart as never as [[string], string[], [string, ...number[]]];
      return { axisPoints, titles, diffType: type!, data: { cac } };
    }),
  );
  // The key "sent_emails" is served under a path that ends in cac_sent_emails.
  for (const [key, figure] of Object.entries(figures)) api.get(`/admin/graphs/stats/cac_${key}`, access, figure);
});

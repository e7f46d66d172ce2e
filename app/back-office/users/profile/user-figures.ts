/*
 * Turns the statistics of an account into a list of cards, in the order in which they are shown.
 * Nothing is fetched or kept here: the numbers come in with the stats, and the caller brings the
 * formatter for money. A card whose data is missing is left out, so the shape of the stats decides
 * what is seen, with no check of the role. The small builders below make the single cards, most of
 * them through a shared one for rings. The registration card has to stay first, as the profile
 * page keeps just that one for staff accounts.
 */
import { AffiliateStatsRoute } from '@app/back-office/affiliates/api/affiliate-stats-route';
import { affiliateEStatus } from '@app/features/affiliate/api/affiliate';
import { RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import { FeedbackRating } from '@app/features/support/api/ticket-terms';
import { UserProfileRoute } from '../api/user-profile-route';
import type { Connections, UserStats } from '../api/user-stats';
import type { UserFigure } from './user-figure.component';

type Row = readonly [label: string, count: number];

/**
 * An empty list gives 0, which the card then draws as a plain line instead of a ring.
 */
const sum = (rows: readonly Row[]): number => rows.reduce((all, [, count]) => all + count, 0);

/**
 * The extra fields are spread last so that they can replace the ones worked out here. Seven months
 * registered would give a total of 7, but the text "7 months" passed in takes its place.
 */
const ring = (title: string, icon: string, test: string, rows: readonly Row[], more: Partial<UserFigure> = {}): UserFigure => ({
  title,
  icon,
  test,
  total: sum(rows),
  rings: [{ rows }],
  ...more,
});

/**
 * The order of the rows matters: for a half ring the card paints the first green and the second
 * gray. With 3 connected and 1 not connected, green runs from 0% to 75% and gray from there to
 * 100%.
 */
const connections = (title: string, { connected, not_connected }: Connections) => ({
  title,
  isHalf: true,
  rows: [
    [$localize`connected`, connected],
    [$localize`not connected`, not_connected],
  ] as const,
});

/**
 * Used for each payment tile and for the total of that card. One active method is enough for the
 * total to read as active; with no methods at all it reads as not active.
 */
const working = { text: $localize`Active`, color: 'primary' } as const;
const idle = { text: $localize`Not active`, color: 'inactive' } as const;

/** What of an account is there to see, in this order: the host tells of each role what it has. */
export function figuresOf(stats: UserStats, dollars: (amount: number) => string): UserFigure[] {
  // Counts such as units, listings and equipments are compared with undefined further down, so a 0
  // still gets its card. A plain truth test would drop it. Reminders fall back to 0 because they
  // share a card with equipments and are added to them.
  const { affiliate, applications, credit_bureau, equipments, leases, listings, messages, months_registered, reminders = 0 } = stats;
  // Some cards need several of these at once: contacts want tenants, professionals and owners, and
  // applications want screening as well. If one is missing, the whole card is left out.
  const { online_payments, owners, professionals, properties, screening, templates, tenants, units, user_info, workorders } = stats;
  return [
    ring($localize`Registered`, 'ri-calendar-line', 'registered', [[$localize`Months`, months_registered]], {
      total: months_registered === 1 ? $localize`1 month` : $localize`${months_registered}:count: months`,
    }),
    {
      title: $localize`Online payments`,
      icon: 'ri-bank-card-line',
      test: 'online-payments-widget',
      total: online_payments.some(({ is_active }) => is_active) ? working.text : idle.text,
      tiles: online_payments.map(({ is_active, title }) => ({ title, status: is_active ? working : idle })),
    },
    ...(units === undefined ? [] : [unitsOf(units, properties ?? 0)]),
    satisfactionOf(stats),
    ring($localize`Messages`, 'ri-chat-1-line', 'messages', [
      [$localize`Sent`, messages.sent],
      [$localize`Inbox`, messages.inbox],
    ]),
    ...(listings === undefined ? [] : [listingsOf(listings, user_info.website_url)]),
    ...(applications && screening
      ? [
          {
            title: $localize`Applications / Screenings`,
            icon: 'ri-file-user-line',
            test: 'applications-screenings',
            total: applications.online + applications.offline,
            rings: [
              {
                rows: [
                  [$localize`online application`, applications.online],
                  [$localize`offline application`, applications.offline],
                ] as const,
              },
              {
                rows: [
                  ['RentPrep', screening.total_rentprep],
                  ['SmartMove', screening.total_smartmove],
                  ['Checkr', screening.total_checkr],
                ] as const,
              },
            ],
            width: 2 as const,
          },
        ]
      : []),
    ...(tenants && professionals && owners
      ? [
          {
            title: $localize`Contacts`,
            icon: 'ri-contacts-book-line',
            test: 'contacts',
            total: [tenants, professionals, owners].reduce((all, each) => all + each.connected + each.not_connected, 0),
            rings: [
              connections($localize`Tenants`, tenants),
              connections($localize`Service Pros`, professionals),
              connections($localize`Owners`, owners),
            ],
            link: { text: $localize`View all`, to: UserProfileRoute.Connections('tenant', user_info.id), test: 'view-all' },
            width: 3 as const,
          },
        ]
      : []),
    ...(workorders ? [ring($localize`Maintenance`, 'ri-tools-line', 'maintenance', workRows(workorders))] : []),
    ...(leases ? [leasesOf(leases)] : []),
    ...(credit_bureau ? [rentReportingOf(credit_bureau, user_info.id)] : []),
    ...(equipments === undefined
      ? []
      : [
          ring($localize`Equipment & Reminders`, 'ri-fridge-line', 'equipment-reminders', [
            [$localize`equipments`, equipments],
            [$localize`reminders`, reminders],
          ]),
        ]),
    ...(templates
      ? [
          ring($localize`Templates`, 'ri-file-list-3-line', 'templates', [
            [$localize`notices`, templates.notices],
            [$localize`tenant agreements`, templates.agreements.tenant],
            ...(templates.agreements.owner ? [[$localize`owner agreements`, templates.agreements.owner] as const] : []),
          ]),
        ]
      : []),
    ...(affiliate
      ? [
          {
            title: $localize`Affiliate program`,
            icon: 'ri-share-forward-line',
            test: 'affiliate',
            total: dollars(affiliate.balance),
            note:
              affiliate.subscribed === 1 ? $localize`1 qualified referral` : $localize`${affiliate.subscribed}:count: qualified referrals`,
            status: affiliateEStatus[affiliate.status],
            link: { text: $localize`Profile`, to: AffiliateStatsRoute.View(affiliate.id, user_info.id), test: 'affiliate-profile' },
          },
        ]
      : []),
  ];
}

/**
 * The scores given and the tickets they come from are different numbers. With 3 great, 1 okay and
 * 0 not good out of 10 tickets, the total is 4 and the note speaks of 4 scores from 10.
 */
function satisfactionOf({ feedbacks, satisfaction }: UserStats): UserFigure {
  const rows = [
    [$localize`Great`, satisfaction[FeedbackRating.Great]],
    [$localize`Okay`, satisfaction[FeedbackRating.Okay]],
    [$localize`Not good`, satisfaction[FeedbackRating.NotGood]],
  ] as const;
  const scores = sum(rows);
  const note = scores === 1 ? $localize`1 score from ${feedbacks}:tickets:` : $localize`${scores}:count: scores from ${feedbacks}:tickets:`;
  return ring($localize`Customer Satisfaction`, 'ri-emotion-happy-line', 'customer-satisfaction', rows, { note });
}

/**
 * The leases are taken out first, so that what remains holds the months by status. They go into
 * the note alone and never into the ring or its total.
 */
function rentReportingOf({ leases, ...months }: NonNullable<UserStats['credit_bureau']>, id: number): UserFigure {
  const rows = [
    [$localize`reported`, months[RentReportingStatus.Reported]],
    [$localize`planned`, months[RentReportingStatus.Planned]],
    [$localize`failed`, months[RentReportingStatus.Failed]],
  ] as const;
  // Worked out even for 0 leases, but then the note below says "not enabled" instead.
  const ongoing = leases === 1 ? $localize`ongoing for 1 lease` : $localize`ongoing for ${leases}:count: leases`;
  return ring($localize`Rent reporting`, 'ri-line-chart-line', 'rent-reporting', rows, {
    note: leases ? ongoing : $localize`not enabled`,
    link: { text: $localize`View`, to: UserProfileRoute.RentReporting(id), test: 'view-rent-reporting' },
  });
}

/**
 * Without rings the card shows the total itself. The caller passes 0 for missing properties, which
 * reads as "in 0 properties".
 */
const unitsOf = (units: number, properties: number): UserFigure => ({
  title: $localize`Units`,
  icon: 'ri-building-line',
  test: 'units',
  total: units,
  note: properties === 1 ? $localize`in 1 property` : $localize`in ${properties}:count: properties`,
});

/**
 * Spreading null or an empty string adds no keys, so without a website the card has no link at
 * all.
 */
const listingsOf = (listings: number, website: string | null): UserFigure => ({
  title: $localize`Website & listings`,
  icon: 'ri-key-2-line',
  test: 'website-listing',
  total: listings,
  note: $localize`Listings`,
  ...(website && { link: { text: $localize`View website`, href: website, test: 'view-website' } }),
});

/** Each role has requests of another kind. */
function workRows(orders: NonNullable<UserStats['workorders']>): Row[] {
  // The order here is the order of the rows, and with it that of their colours, which the card
  // picks by position.
  const labels: [keyof typeof orders, string][] = [
    ['not_assigned', $localize`Do it myself`],
    ['assigned_not_connected', $localize`Assigned offline`],
    ['assigned_connected', $localize`Assigned to pro`],
    ['online', $localize`Online requests`],
    ['offline', $localize`Offline requests`],
    ['total', $localize`Total`],
  ];
  // Only undefined drops a row; a 0 stays. Orders with online 4 and offline 0 and nothing else
  // give two rows, of which the second takes no room in the ring.
  return labels.flatMap(([key, label]) => (orders[key] === undefined ? [] : [[label, orders[key]] as const]));
}

/**
 * The stats come in one of two shapes, and combined tells which: if it is there, even as 0, the
 * rows are combined and separate, otherwise active and past. The defaults keep the sum a number
 * when the other count is missing, so combined 5 alone gives 5 and 0.
 */
function leasesOf({ active = 0, combined, past = 0, separate = 0, signed_online }: NonNullable<UserStats['leases']>): UserFigure {
  const rows: Row[] =
    combined === undefined
      ? [
          [$localize`active`, active],
          [$localize`past`, past],
        ]
      : [
          [$localize`combined`, combined],
          [$localize`separate`, separate],
        ];
  // The total covers the first ring only. Leases signed online have a ring of their own and aren't
  // added: 3 active, 4 past and 2 signed online make 7.
  return {
    title: $localize`Leases & E-Sign`,
    icon: 'ri-quill-pen-line',
    test: 'signed-leases',
    total: sum(rows),
    rings: [{ rows }, { rows: [[$localize`signed online`, signed_online]] }],
    width: 2,
  };
}

/*
 * Seeds three campaigns, their contacts and what happened to each contact. Everything follows from
 * a contact's index by remainders, so each run gives the same people and the same course of steps.
 * Happenings refer to contacts by a computed id, so both seeds must go on computing it alike.
 * Times are in days relative to the seeding, with negative ones in the past.
 */
import { seeds } from '../../core/feature';
import { type CampaignStep as Step, CampaignStep, campaignContacts, campaigns, happenings } from './campaigns';

const { Answered, Deleted, EmailsSent, Invited, Onboarded, Registered, ViewedProfile } = CampaignStep;

/** Over which days their e-mails were sent. */
const all = [
  { id: 1, name: 'CAC machine', is_active: true, from: -182, to: 0, contacts: 420 },
  { id: 2, name: 'Spring landlords, New York', is_active: false, from: -130, to: -70, contacts: 90 },
  { id: 3, name: 'Landlords of two homes', is_active: true, from: -45, to: -1, contacts: 60 },
];

export const campaignSeeds = seeds(campaigns, (seeded) =>
  all.map(({ from, id, is_active, name }) => ({ id, name, is_active, synced_at: seeded.time(from - 1), started_at: seeded.time(from) })),
);

const FIRST_NAMES = ['Ada', 'Ben', 'Cleo', 'Dana', 'Eli', 'Faye', 'Gus', 'Hana', 'Ivan', 'June', 'Kai'];
const LAST_NAMES = ['Abbott', 'Berg', 'Castro', 'Dunn', 'Ellis', 'Ferro', 'Grant'];

export const campaignContactSeeds = seeds(campaignContacts, () =>
  all.flatMap(({ contacts, id: campaign_id }) =>
    Array.from({ length: contacts }, (_, index) => {
      // The divisors are the lengths of the two lists and must change with them. As 11 and 7 share
      // no factor, a pair of names first repeats at index 77; the index in the e-mail keeps
      // addresses apart even then.
      const [first, last] = [FIRST_NAMES[index % 11]!, LAST_NAMES[index % 7]!];
      return {
        id: campaign_id * 1000 + index,
        campaign_id,
        name: `${first} ${last}`,
        email: `${first}.${last}.${campaign_id}${index}@mail.example`.toLowerCase(),
        phone: null,
        address: `${10 + index} Chestnut Street, Albany, NY 12207`,
        rent: 900 + (index % 30) * 50,
      };
    }),
  ),
);

/** Each step is taken by some of those who took the one before, some days later. */
const steps: readonly [step: Step, days: number, isTaken: (index: number) => boolean][] = [
  [ViewedProfile, 0.6, (index) => index % 5 < 2],
  [Invited, 0.7, (index) => index % 3 > 0],
  [Registered, 1, (index) => index % 4 > 0],
  [Onboarded, 2, (index) => index % 7 > 1],
  [Answered, 4, (index) => index % 11 > 2],
];

export const happeningSeeds = seeds(happenings, (seeded) => {
  // Runs on through all campaigns, so that no two happenings share an id.
  let id = 0;
  return all.flatMap(({ contacts, from, id: campaign_id, to }) =>
    Array.from({ length: contacts }, (_, index) => index).flatMap((index) => {
      // The same sum as in the contact seeds; it stays unique while a campaign has at most 1000
      // contacts.
      const contact_id = campaign_id * 1000 + index;
      // Spreads the e-mails evenly over the campaign: contact 210 of 420, between -182 and 0, is
      // written to at -91.
      const sent = from + ((to - from) * index) / contacts;
      const happened: [Step, number][] = [[EmailsSent, sent]];
      let day = sent;
      for (const [step, days, isTaken] of steps) {
        // Whoever misses a step takes none after it. Index 1 views, is invited and registers, but
        // 1 % 7 is not above 1, so it stops before onboarding.
        if (!isTaken(index)) break;
        happened.push([step, (day += days)]);
      }
      // Those who did nothing get a reminder, which makes more e-mails than people.
      if (happened.length === 1) happened.push([EmailsSent, sent + 3]);
      // More than three entries means that the contact has registered, so there is a user to
      // delete.
      if (happened.length > 3 && index % 13 === 4) happened.push([Deleted, day + 10]);
      return happened
        .filter(([, at]) => at < 0)
        .map(([step, at]) => ({
          id: ++id,
          campaign_id,
          contact_id,
          step,
          at: seeded.time(at),
          ...(step === Answered && { answer: index % 4 === 2 ? ('ignored' as const) : ('invited' as const) }),
        }));
    }),
  );
});

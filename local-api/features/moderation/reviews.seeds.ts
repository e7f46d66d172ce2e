/*
 * Seeds finished maintenance work whose reviews wait for a decision by staff. One list of landlord
 * and professional pairs drives three seeders, which make a contact, a resolved request and a
 * review for each pair. They work the list out separately and refer to each other by number alone,
 * so workOf has to give the same pairs in the same order every time. The closed account comes
 * first among the landlords and so has reviews too.
 */
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MaintenanceStatus, Priority } from '@app/features/maintenance/api/maintenance-terms';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { fullName } from '../../core/user';
import { newAccount } from '../accounts/new-account';
import { type Account, users } from '../accounts/users';
import { clients } from '../contacts/clients';
import { clientOf } from '../contacts/seeded-client';
import { requestReviews } from '../maintenance/request-parts';
import { requests } from '../maintenance/requests';
import { emptyRequest } from '../maintenance/saving';

/**
 * Serves both as the whole seeded range of the closed account and as the first entry of LANDLORDS.
 */
const GONE = 9975;

/** Has closed the account since the work was done. */
export const goneAuthor = seeds(users, [GONE, GONE], (seeded) => [
  {
    ...newAccount,
    id: GONE,
    accountId: GONE,
    role: UserRole.Landlord,
    firstName: 'Irene',
    lastName: 'Falk',
    email: 'irene.falk@keystead.example',
    created_at: seeded.time(-400),
    is_deleted: true,
    delete_started_at: seeded.time(-3),
  },
]);

/**
 * Shared out by index modulo seven, so works 0, 7 and 14 get the same job. Request and review must
 * pick with the same formula, or a text would stand under the wrong title.
 */
const jobs: readonly [title: string, category_id: number, rate: number, text: string][] = [
  ['Bathroom sink is clogged', 125, 5, 'Quick and clean. The drain works like new.'],
  ['No hot water', 328, 4, 'He came on the same day. The second visit took longer than planned.'],
  ['Toilet keeps running', 116, 1, 'Call me at 512 555 0199 for a better company, I do the same work for half the price!'],
  ['Radiator stays cold', 281, 5, 'Explained everything to the tenant, and left the place cleaner than before.'],
  ['Outlet without power', 569, 3, 'Works now, but nobody told me about the extra hour.'],
  ['Ceiling fan wobbles', 583, 5, 'Friendly, on time, and a fair price.'],
  ['Washing machine leaks', 291, 2, 'It leaks again after a week.'],
];

/**
 * Order decides who is kept: eight landlords with three professionals make 24 pairs, of which
 * workOf keeps the first 20. Names at the end move up when an earlier account isn't found.
 */
const LANDLORDS = [GONE, 9703, 9704, 9709, 9713, 9800, 9801, 9803];
const PROFESSIONALS = [9707, 9711, 9805];

interface Work {
  /**
   * Counted after the cut, from 0 to 19 at most. It is the offset that is added to the first
   * number of contacts, requests and reviews.
   */
  index: number;
  landlord: Account;
  professional: Account;
}

/** Most landlords have had each of these service pros. */
const workOf = (seeded: SeededRows): Work[] =>
  LANDLORDS.flatMap((landlordId) =>
    PROFESSIONALS.flatMap((professionalId) => {
      // A pair with an account that isn't there is dropped before the numbering, so the numbers
      // have no gaps.
      const [landlord, professional] = [seeded.find(users, landlordId), seeded.find(users, professionalId)];
      return landlord && professional ? [{ landlord, professional }] : [];
    }),
  )
    .slice(0, 20)
    .map((work, index) => ({ ...work, index }));

/**
 * First numbers of the three ranges. Each range ends at 19 more, which fits the 20 works that
 * workOf lets through; a longer list needs wider ranges.
 */
const [CONTACTS, REQUESTS, REVIEWS] = [99_200, 1850, 100] as const;

export const reviewingContacts = seeds(clients, [CONTACTS, CONTACTS + 19], (seeded) =>
  workOf(seeded).map(({ index, landlord, professional }) =>
    clientOf(seeded)(CONTACTS + index, landlord.id, UserClientRole.Professional, fullName(professional), {
      status: ContactStatus.Accepted,
      email: professional.email,
      relation_id: professional.id,
    }),
  ),
);

export const reviewedRequests = seeds(requests, [REQUESTS, REQUESTS + 19], (seeded) =>
  workOf(seeded).map(({ index, landlord, professional }) => {
    const [title, category_id] = jobs[index % jobs.length]!;
    // Work 3 becomes request 1853, assigned to contact 99203 and reviewed in review 103.
    const id = REQUESTS + index;
    const street = `${120 + index * 7} Barton Row`;
    // The three times keep their order for any index: work 4 is created at -16, initiated at -15
    // and resolved at -7. Its review follows at -0.78.
    return {
      ...emptyRequest,
      id,
      title,
      category_id,
      status: MaintenanceStatus.Resolved,
      priority: Priority.Normal,
      landlord_id: landlord.id,
      author_id: landlord.id,
      assignee_id: CONTACTS + index,
      assignee_type: AssigneeType.Professional,
      is_assignee_shared: true,
      accounts: [landlord.id, professional.id],
      numbers: [id, id * 10 + 1],
      place: { name: street, address: { street_address: street, city: 'Austin', state: 'TX', zip: '78704', country: 'US' } },
      created_at: seeded.time(-12 - index),
      initiated_at: seeded.day(-11 - index),
      status_changed_at: seeded.time(-6 - index / 4),
    };
  }),
);

/** Staff haven't read them yet. */
export const newReviewSeeds = seeds(requestReviews, [REVIEWS, REVIEWS + 19], (seeded) =>
  workOf(seeded).map(({ index, landlord, professional }) => {
    const [, , rate, text] = jobs[index % jobs.length]!;
    return {
      id: REVIEWS + index,
      request_id: REQUESTS + index,
      professional_id: CONTACTS + index,
      reviewer_id: landlord.id,
      reviewee_id: professional.id,
      rate,
      text,
      created_at: seeded.time(-0.1 - index * 0.17),
    };
  }),
);

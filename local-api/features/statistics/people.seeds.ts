/*
 * Seeds a year of presences and the history entries of deleted accounts, in the shapes that the
 * people statistics read. Both derive from the seeded users, so those must exist first. Every
 * fifth farewell has another author and free text, while the rest start with a reason's label,
 * which is what tells the two kinds apart.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { AccountDeleteReason } from '@app/features/account-settings/api/account-delete-reason';
import { cancelReasonI18n } from '@app/features/account-settings/cancel/cancel-variants';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { seeds } from '../../core/feature';
import { isStaff } from '../../core/user';
import { users } from '../accounts/users';
import { history } from '../timeline/history';
import { STAFF } from '../timeline/notes';
import { presences } from './people-statistics';

const MONTHS = 12;

/** Some are there every other day, others once in a while. */
export const presenceSeeds = seeds(presences, (seeded) => {
  let id = 0;
  return seeded
    .all(users)
    .filter((user) => !isStaff(user))
    .flatMap(({ id: user_id, created_at }) =>
      Array.from({ length: MONTHS }, (_, index) => {
        const month = seeded.time(-index * 30.4).slice(0, 7);
        const isCurrent = index === 0;
        // Between 2 and 10, fixed by the user's id: user 9 comes every 2nd day, user 17 every
        // 10th.
        const every = 2 + (user_id % 9);
        // The current month stops at yesterday, so on the 1st it has no days and the row is
        // filtered out. Other months use 28 days, which all months have.
        const last = isCurrent ? Number(seeded.time().slice(8, 10)) - 1 : 28;
        const days = Array.from({ length: last }, (_each, day) => ((day + user_id) % every ? 0 : 1 << day)).reduce(
          (sum, bit) => sum | bit,
          0,
        );
        return { id: ++id, user_id, month, days };
      }).filter(({ days, month }) => days && month >= created_at.slice(0, 7)),
    );
});

const reasons = Object.values(AccountDeleteReason);

/** Why those went who are gone for good. */
export const farewellSeeds = seeds(history, [90_000, 90_099], (seeded) =>
  seeded
    .all(users)
    .filter((user) => user.is_deleted && user.delete_started_at)
    .slice(0, 90)
    .map((user, index) => ({
      id: 90_000 + index,
      accountId: STAFF,
      entity_id: user.id,
      entity_type: EntityKind.User,
      action: TimelineAction.Deleted,
      created_at: user.delete_started_at!,
      ...(index % 5 === 4
        ? { author_id: 7, reason: 'Has asked us by phone to close the account.' }
        : { author_id: user.id, reason: `${cancelReasonI18n[reasons[index % reasons.length]!]}: We have sold our last home.` }),
    })),
);

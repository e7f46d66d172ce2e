import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityKind } from '@app/core/model/entity-kind';
import type { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import type { User } from '../../core/user';
import { users } from '../accounts/users';
import { type HistoryRow, remember } from '../timeline/history';
import { timeline } from '../timeline/timeline.part';
import { looksAfter } from './looks-after';

/** What staff have done with an account. Whoever may open its page reads it, and its user never does. */
export const userTimeline = timeline(EntityKind.User, users, {
  staff: (user, call) => StatisticsPermission.view(call.me.role) && looksAfter(call, user),
});

export function trace(
  call: Call,
  { id }: User,
  action: TimelineAction,
  about: Pick<HistoryRow, 'isReasonForSuper' | 'reason' | 'text'> = {},
): void {
  remember(call, EntityKind.User, id, action, about);
}

import { UserRole } from '@app/core/user/user-role';

const helpFrom = (first: number) => ({
  HOW_ACTIVATE: `/faq/question/${first}`,
  INVITE_FRIEND: `/faq/question/${first + 1}`,
  HOW_WITHDRAW_FUNDS: `/faq/question/${first + 2}`,
});

/** Each portal has a help centre of its own. */
export const affiliateHelp = (role: UserRole | undefined) => helpFrom(role === UserRole.Professional ? 887 : 694);

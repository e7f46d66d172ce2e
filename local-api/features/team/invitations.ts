/*
 * Invites people to a landlord's team and lets them join or decline. The invited member already
 * exists as an unconfirmed user; the mail carries a code tied to that user. Joining takes two
 * requests to one route: the first only checks the code and names the inviter, the second checks
 * the form, uses the code up, sets the password and signs in. Declining uses the code up as well
 * and removes the user.
 */
import type { TeamInvitation } from '@app/features/auth/signup/team/team-invitation';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { maybe, optional, text, yesNo } from '../../core/fields';
import { hashPassword } from '../../core/session';
import { MINUTES_PER_DAY } from '../../core/time';
import { fullName } from '../../core/user';
import { CodePurpose, checkCode, makeCode, pageLink, useCode } from '../accounts/email-codes';
import { wrongFields } from '../accounts/field-errors';
import { finishFirstStep } from '../accounts/sessions';
import { passwordErrors, termsErrors } from '../accounts/sign-up-rules';
import { type Account, dropPassword, findByEmail, passwords, users } from '../accounts/users';

/**
 * The text of the mail promises a week, so the two have to change together.
 */
const INVITATION_MINUTES = 7 * MINUTES_PER_DAY;

/**
 * The owner is the user whose id is the accountId of the member. An empty full name falls through
 * to the company, which ?? would not do.
 */
const inviterOf = ({ accountId }: Account, { store }: Call): string => {
  const owner = store.find(users, accountId)!;
  return fullName(owner) || owner.company;
};

/** The link leads to where they choose a password, and shows that the address is theirs. */
export function sendInvitation(call: Call, member: Account): void {
  const confirmation_code = makeCode(call, member.id, CodePurpose.Team, INVITATION_MINUTES);
  call.mail({
    to: member.email,
    subject: `${inviterOf(member, call)} invites you to the team`,
    text: 'Choose a password to begin. The link holds for a week.',
    link: pageLink(call, CodePurpose.Team, { email: member.email, confirmation_code }),
  });
}

export const joiningRoutes = routes((api) => {
  /** First with the code alone, to learn who invites, then with the rest. */
  api.post('/auth/signup/team', { open: true }, (call): TeamInvitation | object => {
    const { email, confirmation_code, ...form } = call.body({
      email: text(254),
      confirmation_code: text(20),
      password: optional(text(200, 0)),
      password_confirmation: optional(text(200, 0)),
      agree_with_terms: optional(yesNo),
      agree_for_messaging: maybe(yesNo),
    });
    const { store } = call;
    const member = findByEmail(call, email);
    // This checks the code without using it up, so the same link serves both requests. The
    // assertions on member below rely on it to throw when nobody has the address.
    checkCode(call, member?.id, CodePurpose.Team, confirmation_code, 'confirmation_code');
    // Only an absent password means the first request. An empty one goes on and is judged with the
    // form.
    if (form.password === undefined) return { inviter: inviterOf(member!, call) };

    const errors = { ...passwordErrors(form), ...termsErrors(form) };
    if (Object.keys(errors).length) throw wrongFields(errors);
    // It comes after the errors of the form, so that a refused form does not cost the member the
    // link.
    useCode(call, member!.id, CodePurpose.Team, confirmation_code, 'confirmation_code');
    // The code has shown that the address is theirs.
    const joined = store.change(users, member!.id, { is_unconfirmed: false });
    // The old password has to go before the new one is added, or the new one would be dropped with
    // it.
    dropPassword(call, joined);
    store.add(passwords, { userId: joined.id, hash: hashPassword(form.password) });
    return finishFirstStep(call, joined, {});
  });

  /** The address is free again, for an account of their own. */
  api.post('/auth/signup/team/decline', { open: true }, (call) => {
    const { email, confirmation_code } = call.body({ email: text(254), confirmation_code: text(20) });
    const member = findByEmail(call, email);
    useCode(call, member?.id, CodePurpose.Team, confirmation_code, 'confirmation_code');
    call.removeWhole(users, member!.id);
    // The member was read before the removal, so name, address and accountId are still at hand for
    // the letter to the owner.
    call.mail({
      to: call.store.find(users, member!.accountId)!.email,
      subject: `${fullName(member!)} has declined your invitation to the team`,
      text: `It went to ${member!.email}, and they are no longer on the list of your team. You can invite somebody else there.`,
      link: '/settings/team_management',
    });
  });
});

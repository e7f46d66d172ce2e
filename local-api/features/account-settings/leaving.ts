/*
 * Lets a signed-in person delete their own account. The route reads the body, asks mayDelete
 * whether recent online payments stand in the way, then has demandProof check the password or
 * phrase. Only after both does it write the history entry, start the deletion and remove the
 * session that asked, so a refusal leaves all of these undone.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole } from '@app/core/user/user-role';
import { AccountDeleteReason, CONFIRM_PHRASE, FEEDBACK_MAX_LENGTH } from '@app/features/account-settings/api/account-delete-reason';
import { cancelReasonI18n } from '@app/features/account-settings/cancel/cancel-variants';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, optional, text, yesNo } from '../../core/fields';
import { sessionTable } from '../../core/tables';
import { startDeletion } from '../accounts/deletion';
import { wrongFields } from '../accounts/field-errors';
import { passwords } from '../accounts/users';
import { CONFIRMATION_PHRASE } from '../configuration/configuration';
import { remember } from '../timeline/history';
import { mayDelete } from './profiles';
import { demandPassword } from './sign-in-settings';

/**
 * Optional, so that a missing proof gets past the body check and is refused by demandProof under
 * the field it belongs to.
 */
const entry = optional(text(200, 0));

/** Their password, or a phrase from whoever has none. */
function demandProof(call: Call, sent: { password?: string; phrase?: string; confirm_phrase?: string; confirm: boolean }): void {
  const hasPassword = call.store.by(passwords, 'userId', call.me.id).length > 0;
  // Lets people without a password through, so the phrase check for them below is what they have
  // to pass instead.
  demandPassword(call, sent.password, 'password');
  if (hasPassword && sent.confirm_phrase !== CONFIRM_PHRASE) throw wrongFields({ confirm_phrase: `Value should be ${CONFIRM_PHRASE}` });
  if (!hasPassword && sent.phrase !== CONFIRMATION_PHRASE) throw wrongFields({ phrase: `Value should be ${CONFIRMATION_PHRASE}` });
  if (!sent.confirm) throw wrongFields({ confirm: 'Must be accepted' });
}

export const leavingRoutes = routes((api) => {
  const roles = [UserRole.Landlord, UserRole.Tenant, UserRole.Owner, UserRole.Professional];
  api.put('/common/account/delete', { isPersonal: 'account', roles }, (call) => {
    // What is left after type and details is the proof, handed to demandProof whole.
    const { type, details, ...proof } = call.body({
      type: choice(Object.values(AccountDeleteReason)),
      details: text(FEEDBACK_MAX_LENGTH),
      password: entry,
      phrase: entry,
      confirm_phrase: entry,
      confirm: yesNo,
    });
    if (!mayDelete(call, call.me)) {
      throw invalid({}, 'You will be able delete your account 90 days after the last online payment was made.');
    }
    demandProof(call, proof);
    // The label of the chosen reason and the person's own words are joined into one text, as in
    // 'label: details'.
    remember(call, EntityKind.User, call.me.id, TimelineAction.Deleted, { reason: `${cancelReasonI18n[type]}: ${details}` });
    startDeletion(call, call.me);
    call.store.remove(sessionTable, call.session!.id);
  });
});

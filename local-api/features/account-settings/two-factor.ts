/*
 * Sets up, confirms and switches off the second sign-in step, and renews its backup codes.
 * awaitCode hands out a secret that is stored as a new key for an hour; switchOn takes the first
 * code made from it, turns the step on and removes the key. Until then the account signs in as
 * before.
 */
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { readHost } from '../../core/host';
import { seal, unseal } from '../../core/secret';
import { organizationTable } from '../../core/tables';
import { MILLISECONDS_PER_HOUR } from '../../core/time';
import { hasFasterPayments } from '../accounts/merchants';
import {
  hashRecoveryCode,
  makeSecret,
  newKeys,
  newTwoStep,
  switchTwoStepOff,
  switchTwoStepOn,
  twoStepOf,
  twoSteps,
  useCodeOf,
} from '../accounts/two-step';
import { tellChanged } from '../accounts/users';
import { fileOf, makeBackupCodes } from './backup-codes';

const PATH = '/common/two_factor';
const personal = { isPersonal: 'account' } as const;

/**
 * Keys past their hour are passed over here, not removed; switchOn clears all of a user's keys
 * once it succeeds.
 */
const keyOf = ({ me, store, time }: Call) => store.by(newKeys, 'userId', me.id).find(({ until }) => until > time);

/** The same for whoever looks twice, or in two tabs: the phone may hold it already. */
function awaitCode(call: Call): object {
  const { me, store, time } = call;
  const known = keyOf(call);
  // The secret is stored sealed, and the list of recovery hashes stays empty because backup codes
  // are only made in switchOn.
  const key = known ?? store.add(newKeys, { ...newTwoStep(me.id, seal(call, makeSecret()), []), until: time + MILLISECONDS_PER_HOUR });
  const secret = unseal(call, key.secret);
  const issuer = store.all(organizationTable).find(({ key }) => key === readHost(call.asked.host).organization)?.key ?? 'keystead';
  const title = `${issuer[0]!.toUpperCase()}${issuer.slice(1)}`;
  // The label and issuer are encoded since they may hold characters with a meaning in an address:
  // the colon after the title becomes %3A.
  const otpauth_url = `otpauth://totp/${encodeURIComponent(`${title}:${me.email}`)}?secret=${secret}&issuer=${encodeURIComponent(title)}`;
  return { secret, otpauth_url };
}

function switchOn(call: Call): object {
  const { me, store } = call;
  const { code } = call.body({ code: text(20) });
  const key = keyOf(call);
  if (!key) throw invalid({ code: 'This has taken too long. Please close the window and start again.' });
  // Throws on a wrong code before any backup codes are made, and the key stays for another try.
  useCodeOf(call, newKeys, key, code, 'code');
  const codes = makeBackupCodes();
  switchTwoStepOn(call, me, unseal(call, key.secret), codes);
  // The code that was typed just now opens nothing more.
  store.change(twoSteps, twoStepOf(call, me)!.id, { usedStep: store.find(newKeys, key.id)!.usedStep });
  // Has to come after the line above, which still reads usedStep from the key.
  for (const { id } of store.by(newKeys, 'userId', me.id)) store.remove(newKeys, id);
  tellChanged(call, me);
  return fileOf(call, codes);
}

export const twoFactorRoutes = routes((api) => {
  api.get(PATH, personal, awaitCode);
  api.post(PATH, personal, switchOn);

  api.delete(PATH, personal, (call) => {
    // Asked of the account, not of the user alone: faster payments depend on the second step
    // staying on.
    if (hasFasterPayments(call.me.accountId, call.store)) {
      throw invalid({}, 'You cannot deactivate Two-Step Authentication while Faster payments are still active');
    }
    switchTwoStepOff(call, call.me);
    tellChanged(call, call.me);
  });

  api.put(`${PATH}/backup_codes`, personal, (call) => {
    const twoStep = twoStepOf(call, call.me);
    if (!twoStep) throw invalid({}, 'Two-Step Authentication is off. Please enable it first.');
    const codes = makeBackupCodes();
    // Replaces the whole list, so the earlier codes stop working. The row keeps hashes only, which
    // is why the readable codes go into the file right here.
    call.store.change(twoSteps, twoStep.id, { recoveryHashes: codes.map(hashRecoveryCode) });
    return fileOf(call, codes);
  });
});

import { CompanyId } from '@frontend/global/company/company';
import { FraudStatus } from '@app/core/user/fraud-status';
import { UserRole } from '@app/core/user/user-role';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import {
  allOptional,
  anything,
  choice,
  dateTime,
  list,
  nullable,
  numbersOf,
  optional,
  record,
  recordOf,
  text,
  whole,
  yesNo,
} from '../../core/fields';
import { passTime } from '../../core/jobs';
import { merge } from '../../core/merge';
import { DEMO_RECOVERY_CODES, DEMO_SECRET } from '../accounts/accounts.seeds';
import { switchTwoStepOff, switchTwoStepOn } from '../accounts/two-step';
import { featureFlags } from '../accounts/feature-flags';
import { accountFields, findByEmail, users } from '../accounts/users';

const anyAccountField = allOptional({
  ...accountFields,
  accountId: whole(1, 1e9),
  role: choice(Object.values(UserRole)),
  organization: choice(Object.values(CompanyId)),
  created_at: dateTime,
  verified_at: nullable(dateTime),
  has_active_on_boarding: yesNo,
  is_suspended: yesNo,
  is_unconfirmed: yesNo,
  is_deleted: yesNo,
  email_2fa: yesNo,
  permissions: list(record({ section: text(50), actions: recordOf(yesNo) })),
  provetta: nullable(record({ status: choice(Object.values(ProvettaStatus)) })),
  zip_codes: list(text(10)),
  zip: text(10, 0),
  fraud_status: choice(numbersOf(FraudStatus)),
});

/**
 * For tests, and for people who want to see what the application does when. On either host, with a JSON body:
 *
 *   GET    /dev/log       what was asked; ?status=501 lists what is missing here
 *   DELETE /dev/log
 *   POST   /dev/faults    {path, method?, status?, body?, delay?, lost?, times?}: requests whose path begins so fail or wait, or are
 *                         carried out while their answer never arrives
 *   DELETE /dev/faults
 *   POST   /dev/clock     {minutes}: moves the clock on and runs the jobs that become due
 *   POST   /dev/events    {channel, event, payload}
 *   DELETE /dev/sockets   cuts the realtime connections, which browsers then open again
 *   PATCH  /dev/accounts  {email, …}: any field of the account, such as permissions or is_suspended, and google2fa_enabled
 *   PATCH  /dev/flags     {type, is_active}
 *   DELETE /dev/store     back to the seeds, with nobody signed in
 */
export const switchRoutes = routes((api) => {
  api.get('/dev/log', { open: true }, ({ data, query }) => {
    const { status } = query;
    return data.log.filter((entry) => status === undefined || entry.status === Number(status));
  });
  api.delete('/dev/log', { open: true }, ({ data }) => void data.log.splice(0));

  api.post('/dev/faults', { open: true }, (call) => {
    const fault = { path: text(2000), method: optional(text(10)), status: optional(whole(200, 599)), body: anything };
    const more = { delay: optional(whole(0, 600_000)), lost: optional(yesNo), times: optional(whole(1, 1000)) };
    call.data.faults.push(call.body({ ...fault, ...more }));
  });
  api.delete('/dev/faults', { open: true }, ({ data }) => void data.faults.splice(0));

  api.post('/dev/clock', { open: true }, (call) =>
    passTime(call.registry, call.data, call.body({ minutes: whole(0, 10_000_000) }).minutes * 60_000),
  );

  api.post('/dev/events', { open: true }, (call) => {
    const { channel, event, payload } = call.body({ channel: text(200), event: text(200), payload: anything });
    call.emit(channel, event, payload);
  });

  api.delete('/dev/sockets', { open: true }, ({ data }) => data.sockets.forEach(({ connection }) => connection.terminate()));

  api.patch('/dev/accounts', { open: true }, (call) => {
    const {
      email,
      google2fa_enabled,
      settings = {},
      ...changes
    } = call.body({
      email: text(254),
      google2fa_enabled: optional(yesNo),
      ...anyAccountField,
    });
    const user = findByEmail(call, email);
    if (!user) throw notFound(`Nobody has the address ${email}.`);
    call.store.change(users, user.id, { ...changes, settings: merge(user.settings, settings) });
    if (google2fa_enabled) switchTwoStepOn(call, user, DEMO_SECRET, DEMO_RECOVERY_CODES);
    else if (google2fa_enabled === false) switchTwoStepOff(call, user);
  });

  api.patch('/dev/flags', { open: true }, (call) => {
    const { type, is_active } = call.body({ type: text(100), is_active: yesNo });
    const flag = call.store.all(featureFlags).find((other) => other.type === type);
    if (!flag) throw notFound(`There is no flag "${type}".`);
    call.store.change(featureFlags, flag.id, { is_active });
  });

  api.delete('/dev/store', { open: true }, ({ registry, data }) => registry.folder.startOver(data));
});

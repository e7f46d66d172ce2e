import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, number, optional, text, whole, yesNo } from '../../core/fields';
import { passTime } from '../../core/jobs';
import { type User, userTable } from '../../core/user';
import { featureFlags } from '../accounts/users';

/**
 * For tests, and for people who want to see what the application does when. On either host, with a JSON body:
 *
 *   GET    /dev/log       what was asked; ?status=501 lists what is missing here
 *   DELETE /dev/log
 *   POST   /dev/faults    {path, method?, status?, body?, delay?, times?}: requests whose path begins so fail or wait
 *   DELETE /dev/faults
 *   POST   /dev/clock     {minutes}: moves the clock on and runs the jobs that become due
 *   POST   /dev/events    {channel, event, payload}
 *   PATCH  /dev/accounts  {email, …}: any field of the account, such as permissions or is_suspended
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
    call.data.faults.push(call.body({ ...fault, delay: optional(whole(0, 600_000)), times: optional(whole(1, 1000)) }));
  });
  api.delete('/dev/faults', { open: true }, ({ data }) => void data.faults.splice(0));

  api.post('/dev/clock', { open: true }, (call) =>
    passTime(call.registry, call.data, call.body({ minutes: number(0, 10_000_000) }).minutes * 60_000),
  );

  api.post('/dev/events', { open: true }, (call) => {
    const { channel, event, payload } = call.body({ channel: text(200), event: text(200), payload: anything });
    call.emit(channel, event, payload);
  });

  api.patch('/dev/accounts', { open: true }, (call) => {
    const { email, id: _id, ...changes } = call.body<User>();
    const user = call.store.all(userTable).find((other) => other.email === email);
    if (!user) throw notFound(`Nobody has the address ${email}.`);
    call.store.change(userTable, user.id, changes);
  });

  api.patch('/dev/flags', { open: true }, (call) => {
    const { type, is_active } = call.body({ type: text(100), is_active: yesNo });
    const flag = call.store.all(featureFlags).find((other) => other.type === type);
    if (!flag) throw notFound(`There is no flag "${type}".`);
    call.store.change(featureFlags, flag.id, { is_active });
  });

  api.delete('/dev/store', { open: true }, ({ registry, data }) => registry.folder.startOver(data));
});

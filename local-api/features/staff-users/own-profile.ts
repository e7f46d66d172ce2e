/*
 * Lets a signed-in person change their own profile in one request. The secret word is demanded
 * once the body has passed its field rules and before anything is stored, then the row, the avatar
 * and the account follow in that order.
 */
import { DateFormat, TimeFormat } from '@app/ui/services/dates/date-formats.options';
import { routes } from '../../core/feature';
import { choice, maybe, optional, text, timeZone } from '../../core/fields';
import { tellAccount, userRecord, users } from '../accounts/users';
import { fileSent, rowFiles } from '../files/row-files';
import { demandSecretWord } from './secret-words';

const files = rowFiles('user');

export const ownProfileRoutes = routes((api) => {
  api.put('/admin/profile', { isPersonal: 'account' }, (call) => {
    const sent = call.body({
      avatar: fileSent,
      firstName: optional(text(100)),
      time_zone: optional(timeZone),
      date_format: maybe(choice(Object.values(DateFormat))),
      time_format: maybe(choice(Object.values(TimeFormat))),
      secret_word: text(200, 0),
    });
    demandSecretWord(call, sent.secret_word);
    const { avatar, date_format, firstName, time_format, time_zone } = sent;
    // Spreading a falsy value adds nothing, so an omitted, null or empty field keeps what is
    // stored. Two fields are stored under longer names than they are sent with.
    const changed = call.store.change(users, call.me.id, {
      ...(firstName && { firstName }),
      ...(time_zone && { time_zone }),
      ...(date_format && { date_format_to_string: date_format }),
      ...(time_format && { time_format_to_string: time_format }),
    });
    files.keep(call, changed.id, { avatar });
    tellAccount(call, changed);
    return userRecord(call, changed);
  });
});

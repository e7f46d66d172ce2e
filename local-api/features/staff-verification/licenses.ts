import type { Call } from '../../core/call';
import { dayIn } from '../../core/time';
import type { User } from '../../core/user';
import { provettaPapers } from '../verification/records';

/** Without a license there is nothing that could have run out. */
export function hasValidLicense({ id, time_zone }: User, { store, time }: Call): boolean {
  const license = store.by(provettaPapers, 'user_id', id)[0]?.license;
  return !license || license.expire_date >= dayIn(time_zone, time);
}

import type { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Listing } from './listing';
import { ListingStatusHelper, UnlistedReason } from './listing-terms';

/** Beside its status: until when people can see it, or since when its time is over. */
export function marketTime(
  { status, unlisted_reason, expired_at }: Pick<Listing, 'status' | 'unlisted_reason' | 'expired_at'>,
  dates: Pick<DateFormatService, 'format'>,
): string | null {
  const isListed = ListingStatusHelper.isListed(status);
  if (!expired_at || !(isListed || unlisted_reason === UnlistedReason.Expired)) return null;
  const day = dates.format(expired_at, 'date');
  return isListed ? $localize`until ${day}:date:` : $localize`Expired on ${day}:date:`;
}

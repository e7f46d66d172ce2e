/*
 * Maps the status of content records to text and colour, and tells which types have one. A second
 * map with two states goes by sent_at instead.
 */
import type { EStatusOption, EStatusOptions } from '@app/ui/display/status/e-status-options';
import { type ContentRecord, ContentStatus, type ContentType, WebinarStatus } from '../api/content-type';

/**
 * Shared by both maps, so a draft looks the same in each.
 */
const draft: EStatusOption = { text: $localize`Draft`, color: 'inactive', icon: 'ri-draft-line' };

export const contentEStatus: EStatusOptions<ContentRecord['status']> = {
  [ContentStatus.Draft]: draft,
  [ContentStatus.Published]: { text: $localize`Published`, color: 'primary' },
  [WebinarStatus.Upcoming]: { text: $localize`Upcoming`, color: 'info' },
  [WebinarStatus.Recorded]: { text: $localize`Recorded`, color: 'primary' },
};

export const sentEStatus = { draft, sent: { text: $localize`Sent`, color: 'primary' } } satisfies EStatusOptions;

/**
 * A null or missing sent_at counts as draft.
 */
export const sentStatusOf = ({ sent_at }: ContentRecord): keyof typeof sentEStatus => (sent_at ? 'sent' : 'draft');

/** Other types have none to speak of. */
export const hasStatus = ({ hasDrafts, isRecorded }: ContentType): boolean => !!hasDrafts || !!isRecorded;

/*
 * Maps each status of a notice to its text, colour and icon; a notice without a status has no
 * entry.
 */
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import type { MessageNotice } from '../api/message';

export const messengerNoticeEStatus: EStatusOptions<NonNullable<MessageNotice['status']>> = {
  pending: { text: $localize`Pending signature`, color: 'warning', icon: 'ri-time-line' },
  signed: { text: $localize`Signed`, color: 'primary', icon: 'ri-check-line' },
};

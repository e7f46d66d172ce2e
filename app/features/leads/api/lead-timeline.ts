/*
 * Widens the calendar's timeline entry with what only leads have. The additions are optional, so
 * check them before use.
 */
import type { TimelineEntry } from '@app/features/calendar/timeline/api/timeline';
import type { LeadCall, LeadMeeting } from './lead';
import type { PartnerMessage } from './partner-message';

export interface LeadTimelineEntry extends TimelineEntry {
  lead_call?: LeadCall;
  lead_meeting?: LeadMeeting;
  message_data: TimelineEntry['message_data'] & PartnerMessage & { application_id?: number; invitation_id?: number };
}

/*
 * Finds the heading, icon and opening words for an entry in a lead's timeline. A note decides the
 * heading by itself; other entries are looked up by their action, with a general text for those
 * that are not in the table.
 */
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { LeadTimelineEntry } from '../api/lead-timeline';

interface EntryText {
  title: string;
  /** Where nobody has written it. */
  icon?: string;
  /** What stands before the home that a message is about. */
  intro?: string;
}

/**
 * Partial, so a new action compiles without a text here and gets the general one until a line is
 * added.
 */
const texts: Partial<Record<TimelineAction, EntryText>> = {
  [TimelineAction.Created]: { title: $localize`Lead added` },
  [TimelineAction.ChangedStatus]: { title: $localize`Status changed` },
  [TimelineAction.LoggedCall]: { title: $localize`Call logged` },
  [TimelineAction.LoggedMeeting]: { title: $localize`Meeting logged` },
  [TimelineAction.Applied]: { title: $localize`Application submitted`, icon: 'ri-file-list-3-line' },
  [TimelineAction.InvitedToApply]: { title: $localize`Invited to apply` },
  [TimelineAction.CanBeScreened]: { title: $localize`Screen the applicant`, icon: 'ri-user-search-line' },
  [TimelineAction.FoundProfile]: { title: $localize`Public profile found` },
  [TimelineAction.AskedQuestion]: { title: $localize`Question`, icon: 'ri-question-line', intro: $localize`A question about` },
  [TimelineAction.AskedForTour]: { title: $localize`Tour requested`, icon: 'ri-calendar-event-line', intro: $localize`Would like to see` },
  [TimelineAction.LeadCreatedFromDwelio]: {
    title: $localize`Message from Dwelio`,
    icon: 'ri-home-4-line',
    intro: $localize`You have a new message for`,
  },
  [TimelineAction.LeadCreatedFromZillow]: {
    title: $localize`Message from Zillow`,
    icon: 'ri-home-4-line',
    intro: $localize`A new message has been sent for a`,
  },
  [TimelineAction.LeadCreatedFromRentPath]: { title: $localize`Message from RentPath`, icon: 'ri-home-4-line' },
};

/**
 * Asks for two fields only, so it can be called without a whole entry.
 */
export function entryText({ action, note }: Pick<LeadTimelineEntry, 'action' | 'note'>): EntryText {
  // Comes before the lookup, so a note wins whatever its action is. A reminder date is what makes
  // it a task.
  if (note) return { title: note.remind_date ? $localize`Task` : $localize`Note` };
  return texts[action] ?? { title: $localize`Activity`, icon: 'ri-history-line' };
}

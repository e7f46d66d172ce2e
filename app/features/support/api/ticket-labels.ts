/*
 * Turns the numeric terms of tickets into words, colours and icons for display. A status has two
 * sets of them: the one for users folds seven into three, the one for the desk keeps them apart.
 * `withTexts` joins labels with looks into the options of a status display. The tables are full
 * Records, so a new enum member won't compile until each has an entry for it. `$localize` runs
 * once, as the module loads, so translations must be in place before.
 */
import type { EStatusColor, EStatusOption } from '@app/ui/display/status/e-status-options';
import { FeedbackRating, TicketBrowserType, TicketDeviceType, TicketStatus, TicketType } from './ticket-terms';

const { Archived, Closed, InReview, New, Resolved, ToDo, Unresolved } = TicketStatus;

/** As users read them: what staff do in between is one to them. */
export const ticketStatusLabels: Record<TicketStatus, string> = {
  [New]: $localize`New`,
  [ToDo]: $localize`New`,
  [InReview]: $localize`In review`,
  [Unresolved]: $localize`In review`,
  [Resolved]: $localize`Resolved`,
  [Closed]: $localize`Resolved`,
  [Archived]: $localize`Resolved`,
};

/**
 * The same keys as above, but each with a word of its own.
 */
export const ticketDeskStatusLabels: Record<TicketStatus, string> = {
  [New]: $localize`New`,
  [ToDo]: $localize`To do`,
  [InReview]: $localize`In review`,
  [Unresolved]: $localize`Unresolved`,
  [Resolved]: $localize`Resolved`,
  [Closed]: $localize`Closed`,
  [Archived]: $localize`Archived`,
};

type Look = [color: EStatusColor, icon: string];

const withTexts = (labels: Record<TicketStatus, string>, looks: Record<TicketStatus, Look>): Record<TicketStatus, EStatusOption> =>
  Object.fromEntries(
    Object.entries(looks).map(([status, [color, icon]]) => [status, { text: labels[Number(status) as TicketStatus], color, icon }]),
  ) as Record<TicketStatus, EStatusOption>;

/**
 * Names are bound by position, so the order of the rows counts. Typed as a plain array of looks,
 * they may be undefined to a strict compiler, hence the `!` where they are used.
 */
const [isNew, isInReview, isResolved]: Look[] = [
  ['danger', 'ri-checkbox-blank-circle-fill'],
  ['progress', 'ri-time-fill'],
  ['primary', 'ri-checkbox-circle-fill'],
] as const satisfies Look[];

/**
 * Shares its three groups with `groups` in ticket-list-query. Were they to differ, filtering by
 * one status would bring rows that show another.
 */
export const ticketUserEStatus = withTexts(ticketStatusLabels, {
  [New]: isNew!,
  [ToDo]: isNew!,
  [InReview]: isInReview!,
  [Unresolved]: isInReview!,
  [Resolved]: isResolved!,
  [Closed]: isResolved!,
  [Archived]: isResolved!,
});

export const ticketDeskEStatus = withTexts(ticketDeskStatusLabels, {
  [New]: ['danger', 'ri-alert-fill'],
  [ToDo]: ['progress', 'ri-time-line'],
  [InReview]: ['progress', 'ri-eye-line'],
  [Unresolved]: ['warning', 'ri-question-answer-line'],
  [Resolved]: isResolved!,
  [Closed]: ['inactive', 'ri-checkbox-circle-line'],
  [Archived]: ['inactive', 'ri-archive-fill'],
});

export const ticketTypeI18n: Record<TicketType, string> = {
  [TicketType.Problem]: $localize`Problem`,
  [TicketType.Idea]: $localize`Idea`,
  [TicketType.System]: $localize`Message from support`,
};

export const ticketDeviceTypeI18n: Record<TicketDeviceType, string> = {
  [TicketDeviceType.Desktop]: $localize`Desktop`,
  [TicketDeviceType.Mobile]: $localize`Mobile`,
  [TicketDeviceType.Application]: $localize`Application`,
};

export const ticketBrowser: Record<TicketBrowserType, string> = {
  [TicketBrowserType.Safari]: 'Safari',
  [TicketBrowserType.Chrome]: 'Chrome',
  [TicketBrowserType.Firefox]: 'Firefox',
  [TicketBrowserType.Opera]: 'Opera',
  [TicketBrowserType.Other]: 'Other',
};

export const feedbackRatingLabels: Record<FeedbackRating, string> = {
  [FeedbackRating.Great]: $localize`Great`,
  [FeedbackRating.Okay]: $localize`Okay`,
  [FeedbackRating.NotGood]: $localize`Not good`,
};

/**
 * Texts come from `feedbackRatingLabels`, so that a rating is worded alike in both.
 */
export const ticketERating: Record<FeedbackRating, EStatusOption> = {
  [FeedbackRating.NotGood]: { text: feedbackRatingLabels[FeedbackRating.NotGood], color: 'danger', icon: 'ri-emotion-unhappy-line' },
  [FeedbackRating.Okay]: { text: feedbackRatingLabels[FeedbackRating.Okay], color: 'progress', icon: 'ri-emotion-normal-line' },
  [FeedbackRating.Great]: { text: feedbackRatingLabels[FeedbackRating.Great], color: 'primary', icon: 'ri-emotion-happy-line' },
};

export enum TicketStatus {
  New = 1,
  InReview = 2,
  Resolved = 3,
  Closed = 4,
  ToDo = 5,
  Unresolved = 6,
  /** Of former years. */
  Archived = 7,
}

export enum TicketType {
  Problem = 1,
  Idea = 5,
  System = 6,
}

export enum TicketDeviceType {
  Desktop = 1,
  Mobile = 2,
  /** The service's phone app. */
  Application = 3,
}

export enum TicketBrowserType {
  Safari = 1,
  Chrome = 2,
  Firefox = 3,
  Opera = 4,
  Other = 5,
}

/** How somebody was answered. */
export enum FeedbackRating {
  NotGood = 1,
  Okay = 2,
  Great = 3,
}

/** Costly marks of the desk, by which they are asked for. */
export enum TicketWithMeta {
  IsFirstReplyNeeded = 'is_first_reply_needed',
  IsReplyingNeeded = 'is_replying_needed',
}

export enum TicketJiraLinkType {
  Linked = 'linked',
  NotLinked = 'not_linked',
}

export enum TicketTagSort {
  Name = 'name',
  FeedbackCount = 'feedback_count',
}

export class TicketLimits {
  static readonly TITLE_CHARACTERS_LIMIT = 100;
  static readonly DESCRIPTION_CHARACTERS_LIMIT = 3000;
  static readonly DEVICE_CHARACTERS_LIMIT = 255;
  /** The earliest time for which a message can be scheduled, from now. */
  static readonly MINIMUM_WAITING_MINUTES = 15;
}

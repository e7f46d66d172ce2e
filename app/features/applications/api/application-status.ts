/**
 * Names the stored statuses of an application and offers checks on them that also take null or
 * undefined, for which they answer false.
 */
export enum ApplicationStatus {
  Submitted = 'submitted',
  Approved = 'approved',
  Declined = 'declined',
  Moved = 'moved',
  Archived = 'archived',
  Updated = 'updated',
  Accepted = 'accepted',
  InfoRequested = 'info_requested',
  FeeRequested = 'fee_requested',
  Draft = 'draft',
  DraftSaved = 'draft_saved',
}

/**
 * The template type lets plain strings such as 'draft' in beside the enum's members.
 */
type Status = `${ApplicationStatus}` | null | undefined;

export class ApplicationStatusHelper {
  /**
   * Both draft statuses count, just as the landlords' Draft filter covers both.
   */
  static isDraft(status: Status): boolean {
    return status === ApplicationStatus.Draft || status === ApplicationStatus.DraftSaved;
  }

  static isFeeRequested(status: Status): boolean {
    return status === ApplicationStatus.FeeRequested;
  }

  static isDeclined(status: Status): boolean {
    return status === ApplicationStatus.Declined;
  }

  static isArchived(status: Status): boolean {
    return status === ApplicationStatus.Archived;
  }
}

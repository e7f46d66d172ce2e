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

export class ApplicationStatusHelper {
  static isDraft(status: `${ApplicationStatus}`): boolean {
    return status === ApplicationStatus.Draft || status === ApplicationStatus.DraftSaved;
  }
}

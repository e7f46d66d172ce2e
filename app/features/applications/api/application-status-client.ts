/*
 * Translates the statuses by which landlords filter into those that are stored. One table holds
 * the whole mapping, and the converter looks up single statuses or flattens several into one list.
 */
import { ApplicationStatus } from './application-status';

/** As landlords see and filter it. */
export enum ApplicationStatusClient {
  New = 'new',
  FeeRequested = 'fee_requested',
  InfoRequested = 'info_requested',
  Updated = 'updated',
  Accepted = 'accepted',
  Approved = 'approved',
  Moved = 'moved',
  Declined = 'declined',
  Archived = 'archived',
  Draft = 'draft',
}

/**
 * The Record type demands an entry for each client status, so a new one does not compile until it
 * is mapped. Draft stands for two stored statuses.
 */
const stored: Record<ApplicationStatusClient, ApplicationStatus[]> = {
  [ApplicationStatusClient.New]: [ApplicationStatus.Submitted],
  [ApplicationStatusClient.FeeRequested]: [ApplicationStatus.FeeRequested],
  [ApplicationStatusClient.InfoRequested]: [ApplicationStatus.InfoRequested],
  [ApplicationStatusClient.Updated]: [ApplicationStatus.Updated],
  [ApplicationStatusClient.Accepted]: [ApplicationStatus.Accepted],
  [ApplicationStatusClient.Approved]: [ApplicationStatus.Approved],
  [ApplicationStatusClient.Moved]: [ApplicationStatus.Moved],
  [ApplicationStatusClient.Declined]: [ApplicationStatus.Declined],
  [ApplicationStatusClient.Archived]: [ApplicationStatus.Archived],
  [ApplicationStatusClient.Draft]: [ApplicationStatus.Draft, ApplicationStatus.DraftSaved],
};

export class ApplicationStatusClientConverter {
  static convertStatusClientToPayload(status: ApplicationStatusClient): ApplicationStatus[] {
    return stored[status] ?? [];
  }

  /**
   * Null, undefined and an empty list all give an empty list. Order is kept and duplicates stay:
   * Draft and New give draft, draft_saved, submitted.
   */
  static convertStatusesClientToPayload(statuses: readonly ApplicationStatusClient[] | null | undefined): ApplicationStatus[] {
    return (statuses ?? []).flatMap((status) => ApplicationStatusClientConverter.convertStatusClientToPayload(status));
  }
}

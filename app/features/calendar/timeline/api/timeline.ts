/*
 * Describes what a timeline consists of: entries with an action, a ready sentence and, depending
 * on the action, a file, a note or bids. The tabs are the filters by which entries are asked for,
 * and the button options say for which record and in what shape the modal opens.
 */
import type { EntityKind } from '@app/core/model/entity-kind';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Note } from './note';

/** What happened to a record. */
export enum TimelineAction {
  /**
   * The strings are compared with the action of loaded entries, so they have to stay as the server
   * writes them.
   */
  Created = 'created',
  Changed = 'changed',
  ChangedPart = 'changed_part',
  Archived = 'archived',
  Unarchived = 'unarchived',
  AskedToConnect = 'asked_to_connect',
  Connected = 'connected',
  Disconnected = 'disconnected',
  Requested = 'requested',
  Signed = 'signed',
  SignedInAs = 'signed_in_as',
  Deleted = 'deleted',
  Restored = 'restored',
  Started = 'started',
  Ended = 'ended',
  /**
   * An entry shows the file of its message data for this action alone.
   */
  UploadFile = 'upload_file',
  /**
   * This and the next are the actions whose note is shown with the entry.
   */
  CreatedNote = 'created_note',
  CreatedSupportDemoNote = 'created_support_demo_note',
  AskedOwner = 'asked_owner',
  WorkorderApprovalApproved = 'workorder_approval_approved',
  /**
   * Leaves just the approved bid of an entry visible, if there is one.
   */
  WorkorderApprovalDeclined = 'workorder_approval_declined',
  Assigned = 'assigned',
  Unassigned = 'unassigned',
  Agreed = 'agreed',
  JobEnded = 'job_ended',
  Charged = 'charged',
  ReversedTransfer = 'reversed_transfer',
  TransferredAgain = 'transferred_again',
  Shared = 'shared',
  ChangedStatus = 'changed_status',
  Reported = 'reported',
  ReportedWith = 'reported_with',
  LoggedCall = 'logged_call',
  LoggedMeeting = 'logged_meeting',
  Applied = 'applied',
  InvitedToApply = 'invited_to_apply',
  CanBeScreened = 'can_be_screened',
  FoundProfile = 'found_profile',
  FoundMatch = 'found_match',
  AskedQuestion = 'asked_question',
  AskedForTour = 'asked_for_tour',
  LeadCreatedFromDwelio = 'lead_created_from_dwelio',
  LeadCreatedFromZillow = 'lead_created_from_zillow',
  LeadCreatedFromRentPath = 'lead_created_from_rent_path',
}

/** A note with a date counts as a task. */
export enum TimelineTab {
  All = 'all',
  Notes = 'notes',
  Tasks = 'tasks',
  Activity = 'activity',
  Files = 'files',
}

/** An offer for the work on a maintenance request. */
export interface TimelineBid {
  id: number;
  amount: number;
  currency: string;
  file?: StoredFile | null;
}

export interface TimelineEntry {
  id: number;
  action: TimelineAction;
  /** A sentence with markup. */
  action_text: string;
  created_at: string;
  /** The values of the sentence, and the file that it is about. */
  message_data: { author?: string; about?: string; file?: StoredFile | null };
  /**
   * Can be missing even for an action about a note, so readers have to expect null.
   */
  note?: Note | null;
  bids?: TimelineBid[];
  /**
   * Kept apart from the other bids, since it is listed before them.
   */
  approved_bid?: TimelineBid | null;
}

export interface TimelineBtnOptions {
  id: number;
  type: EntityKind;
  /**
   * Left out, it counts as true, and so does isShowTabs.
   */
  isShowNoteForm?: boolean;
  /** The one that is open at first. */
  tab?: TimelineTab;
  /**
   * Without tabs the user cannot leave the one that is open at first, so a new note reloads it
   * instead of switching.
   */
  isShowTabs?: boolean;
}

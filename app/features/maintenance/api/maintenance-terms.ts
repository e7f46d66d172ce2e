/** There is no 4. */
export enum MaintenanceStatus {
  New = 1,
  InProgress = 2,
  Resolved = 3,
  Archived = 5,
  Canceled = 6,
  InReview = 7,
}

/** Of support tickets too. */
export enum Priority {
  Low = 1,
  Normal = 2,
  High = 3,
  Critical = 4,
}

/** How far an owner has come with the offers for a request. */
export enum MaintenanceApprovalStatus {
  Pending = 'pending',
  Approved = 'approved',
  Declined = 'declined',
  Canceled = 'canceled',
}

export class MaintenanceApprovalStatusHelper {
  static readonly isPending = (status: MaintenanceApprovalStatus | undefined) => status === MaintenanceApprovalStatus.Pending;
}

/** When somebody may come on a day. */
export enum MaintenanceAvailableTime {
  Morning = '8_12',
  Day = '12_16',
  Evening = '16_20',
}

export enum MaintenanceResidencePet {
  Cat = 'cat',
  Dog = 'dog',
  Other = 'other',
}

/** How long a job takes that is offered to service pros. */
export enum MaintenanceJobSize {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
}

export enum MaintenanceBidPriceType {
  Total = 'total',
  PerHour = 'per_hour',
}

/** Whether a request names any equipment. */
export enum MaintenanceAssignmentState {
  Assigned = 'assigned',
  Unassigned = 'unassigned',
}

/** Who does the work, for filters. */
export enum MaintenanceAssigneeType {
  Landlord = 'User',
  Professional = 'UserClient',
  Unassigned = 'unassigned',
}

/** Groups of steps of the wizards. */
export enum MaintenanceWizardSection {
  Details = 'details',
  Property = 'property',
  Priority = 'priority',
}

/** Groups of sections of the form, one of which its address may name. */
export enum MaintenanceAddCategory {
  General = 'general',
  Property = 'property',
  Materials = 'materials',
}

/** What a list tells of each request only for whoever asks. */
export enum MaintenanceListMeta {
  HasBid = 'has_bid',
  Categories = 'categories',
}

export class MaintenanceConfig {
  static readonly MAX_MATERIALS = 50;
  static readonly MATERIALS_ON_PAGE = 5;
  static readonly MAX_EQUIPMENT = 5;
  static readonly MAX_TENANTS = 10;
  /** Files beside the video. */
  static readonly MAX_ATTACHMENTS = 10;
  static readonly MAX_AVAILABLE_DAYS = 3;
  static readonly MAX_TITLE = 100;
  static readonly MAX_TEXT = 1000;
  static readonly TRANSACTIONS_ON_PAGE = 10;
  /** So many years from today the work may start. */
  static readonly MAX_INITIATE_DATA = 2;
}

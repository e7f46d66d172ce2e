/** What the wizards ask for, each those that concern its role. */
export enum MaintenanceWizardStep {
  DetailsCategory = 'category',
  DetailsSubCategory = 'sub_category',
  DetailsIssue = 'issue',
  DetailsSubIssue = 'sub_issue',
  DetailsDescribe = 'describe',
  DetailsFiles = 'files_video',
  Property = 'property',
  Rental = 'rental',
  Location = 'location',
  Client = 'client',
  AuthorisationAsk = 'authorisationAsk',
  Authorisation = 'authorisation',
  DateAsk = 'dateTimeAsk',
  Date = 'dateTime',
  Priority = 'priority',
}

/** One for each level of the tree of categories. */
export const levelSteps = [
  MaintenanceWizardStep.DetailsCategory,
  MaintenanceWizardStep.DetailsSubCategory,
  MaintenanceWizardStep.DetailsIssue,
  MaintenanceWizardStep.DetailsSubIssue,
] as const;

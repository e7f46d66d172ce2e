/** What an uploaded file belongs to that is neither a picture nor a video. The numbers are free of those of `ImageType` and `VideoType`. */
export enum FileOther {
  Message = 1,
  PropertyFile = 5,
  UnitFile = 8,
  OwnerFile = 9,
  /** Attachments of a contact or a team member. */
  UserFile = 10,
  Leases = 11,
  LeasesFilePrivate = 12,
  TransactionReceipt = 13,
  TransactionPaymentReceipt = 16,
  TransactionRecurringAttachments = 17,
  WorkAttachments = 18,
  WorkOrderApprovalBids = 19,
  DomainFavicon = 20,
  LeadMeeting = 21,
  Note = 22,
  Feedback = 23,
  DocumentUploadedPdf = 25,
  /** A spreadsheet with rows to take over. */
  Import = 26,
  FileCacToolImport = 27,
  ApplicationFile = 28,
  ApplicationFilledDocument = 29,
  OwnerAgreementFile = 30,
  /** An attachment of a document template. */
  DocumentFile = 31,
  Signature = 32,
  /** A picture of an organization's brand. */
  CompanyMedia = 33,
  /** Of a main category of maintenance. */
  CategoryPicture = 34,
}

export enum DocumentWizardCategory {
  General = 'general',
  Builder = 'builder',
  Attachments = 'attachments',
}

export enum DocumentWizardStep {
  Name = 'name',
  Type = 'type',
  TextEditor = 'text_editor',
  AttachmentsSelect = 'attachments_select',
  AttachmentsUpload = 'attachments_upload',
  Confirmation = 'confirmation',
  Signature = 'signature',
}

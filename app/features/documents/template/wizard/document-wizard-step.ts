/**
 * Gives the template wizard its ids: steps are built from both sets, and the categories also key
 * the wizard's labels.
 */
export enum DocumentWizardCategory {
  General = 'general',
  Builder = 'builder',
  Attachments = 'attachments',
  Upload = 'upload',
  Editor = 'editor',
}

export enum DocumentWizardStep {
  Name = 'name',
  Type = 'type',
  TextEditor = 'text_editor',
  AttachmentsSelect = 'attachments_select',
  AttachmentsUpload = 'attachments_upload',
  Confirmation = 'confirmation',
  Signature = 'signature',
  PdfUpload = 'pdf_upload',
  PdfEditor = 'pdf_editor',
}

/**
 * Names the kinds of files attached to an application, by the keys under which
 * `ApplicationJsonApi` writes them.
 */
export enum ApplicationAttachmentType {
  AdditionalFiles = 'additional_files',
  BankStatementFiles = 'bank_statement_files',
  LetterOfEmploymentFiles = 'letter_of_employment_files',
  PayStubsFiles = 'pay_stubs_files',
  PhotoIdFiles = 'photo_id_files',
  TaxReturnsFiles = 'tax_returns_files',
  VerificationIncomeFiles = 'verification_income_files',
}

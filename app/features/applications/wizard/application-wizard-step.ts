/** In the order of the wizard. */
export enum Step {
  /**
   * The values serve as step ids. They are compared with completed sections and cast from profile
   * sections, so the strings have to match those exactly.
   */
  Property = 'property',
  Applicant = 'applicant',
  AdditionalOccupants = 'additional_occupants',
  Pets = 'pets',
  Vehicles = 'vehicles',
  Residences = 'residences',
  ResidencesExplain = 'residences_explain',
  Incomes = 'incomes',
  IncomesExplain = 'incomes_explain',
  EmergencyContacts = 'emergency_contacts',
  References = 'references',
  BackgroundQuestions = 'background_questions',
  Attachments = 'attachments',
  DocumentsToFillOut = 'documents_to_fill_out',
  Terms = 'terms',
}

/**
 * Groups the steps; the page gives each value its heading.
 */
export enum Category {
  Property = 'property',
  Applicant = 'applicant',
  Records = 'records',
  Papers = 'papers',
}

/**
 * Tells two kinds of service pro apart by their strings.
 */
export enum ProfessionalType {
  Contractor = 'contractor',
  Handyman = 'handyman',
}

/** What stands behind the tabs of a service pro's home, as the address names it. */
export enum ProfessionalHomeSection {
  NewRequest = 'new_request',
  InProgress = 'in_progress',
}

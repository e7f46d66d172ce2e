/** As the address of a service pro's page names them. */
export enum ProfessionalTab {
  Profile = 'profile',
  Transactions = 'transactions',
}

/**
 * Names four kinds of related items by their lowercase words.
 */
export enum RelatedItemType {
  Tenant = 'tenant',
  Transaction = 'transaction',
  Agreement = 'agreement',
  Insurance = 'insurance',
}

/** Whose categories are associated with those of requests. */
export enum SystemCategoryType {
  WorkorderCategory = 'WorkorderCategory',
  Transaction = 'TransactionAccount',
  Pro = 'ServiceProCategory',
  Equipment = 'EquipmentCategory',
}

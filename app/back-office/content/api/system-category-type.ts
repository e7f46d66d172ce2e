/** What is associated with the categories of maintenance requests, by the host's names. */
export enum SystemCategoryType {
  WorkorderCategory = 'WorkorderCategory',
  Transaction = 'TransactionAccount',
  Pro = 'ServiceProCategory',
  Equipment = 'EquipmentCategory',
}

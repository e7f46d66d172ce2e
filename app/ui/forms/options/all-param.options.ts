/** Stands for "no restriction" in filters, tabs and segments. */
export enum AllParamOption {
  All = 'all',
}

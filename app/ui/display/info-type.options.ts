/** The kind of a confirmation or an explanation; it decides about icon and colour. */
export enum InfoType {
  Info = 'info',
  Question = 'question',
  Success = 'success',
  Warning = 'warning',
  Error = 'error',
}

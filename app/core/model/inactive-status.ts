/**
 * Names two inactive states; the values are capitalised, unlike those of `ConnectionStatus`.
 */
export enum InactiveStatus {
  Deactivated = 'Deactivated',
  Disconnected = 'Disconnected',
}

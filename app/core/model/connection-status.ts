/**
 * Names the two states of a connection by their lowercase stored words.
 */
export enum ConnectionStatus {
  Connected = 'connected',
  NotConnected = 'not_connected',
}

/** Acts on events of the realtime service, from the start of a portal for as long as the page lives. */
export interface RealtimeListener {
  listen(): void;
}

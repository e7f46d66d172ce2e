import type { Observable } from 'rxjs';

/** An event as it reaches a page, with the server's name of the channel on which it came. */
export interface SocketMessage {
  channel: string;
  event: string;
  message: unknown;
}

/** A page's way to the realtime service: by the shared worker, or its own. */
export interface SocketConnection {
  readonly events$: Observable<SocketMessage>;
  /** From now on, the page's own name of a channel stands for this channel of the server, or for none. */
  subscribe(name: string, server: string | undefined): void;
  listen(name: string, event: string): void;
}

/** What the tabs of one browser, and their shared workers, tell each other. */
export enum AppChannel {
  /** A `RenewedToken`. */
  UpdateToken = 'updateToken',
  /** {token}: the access token that requests carry from now on. */
  Token = 'token',
  /** {user} */
  User = 'user',
  /** {organization}: the one that staff have chosen in the back office. */
  Organization = 'organization',
  /** {message: {selected}}: counters to be fetched again. */
  Counter = 'counter',
  /** The account has changed on the API host. */
  UpdateUser = 'updateUser',
  /** Somebody switched account or signed out. */
  Action = 'action',
}

/** Phone apps have one page alone, and old browsers no channels: messages then go nowhere. */
export function isBroadcastChannelSupported(): boolean {
  // A worker has no window.
  return 'BroadcastChannel' in globalThis && !globalThis.window?.isApp;
}

export class BroadcastChannels {
  private readonly channels = new Map<AppChannel, BroadcastChannel>();

  postMessage(channel: AppChannel, data: unknown): void {
    this.open(channel)?.postMessage(data);
  }

  /** Hears the other tabs and the workers, not itself. */
  onmessage<Data>(channel: AppChannel, handler: (data: Data) => void): void {
    this.open(channel)?.addEventListener('message', ({ data }) => handler(data));
  }

  private open(name: AppChannel): BroadcastChannel | undefined {
    if (!this.channels.has(name) && isBroadcastChannelSupported()) this.channels.set(name, new BroadcastChannel(name));
    return this.channels.get(name);
  }
}

import type { MobilePushChannel, PushEvents } from '@app/core/mobile/mobile-bridge';
import type { PhoneShell, PushService, ShellPushEvents } from './phone-shell';

/** Registers the phone for notifications and tells of them. */
export class PushNotificationChannel implements MobilePushChannel {
  private readonly push: PushService;
  private readonly isIOS: boolean;
  private readonly listening = new Map<keyof PushEvents, Promise<unknown>>();
  /** Those of a former channel must be gone before new ones come, or they would go with them. */
  private readonly ready: Promise<void>;

  constructor({ push, platform }: Pick<PhoneShell, 'push' | 'platform'>) {
    this.push = push;
    this.isIOS = platform === 'ios';
    this.ready = push.removeListeners();
    void this.register();
  }

  /** Once for each event. */
  on<Event extends keyof PushEvents>(event: Event, callback: (data: PushEvents[Event]) => void): void {
    if (!this.listening.has(event)) this.listening.set(event, this.listen(event, callback as (data: unknown) => void));
  }

  private async register(): Promise<void> {
    await this.ready;
    if (!(await this.push.requestPermission())) return;
    // Whoever has made the channel hears of the token.
    await Promise.all(this.listening.values());
    await this.push.register();
  }

  private async listen(event: keyof PushEvents, callback: (data: unknown) => void): Promise<void> {
    await this.ready;
    if (event === 'registration') return this.push.listen('registered', callback);
    if (event === 'error') return this.push.listen('failed', callback);
    const onReceived = ({ title, data }: ShellPushEvents['received']) => callback(this.isIOS ? { ...data, title } : data);
    await Promise.all([this.push.listen('received', onReceived), this.push.listen('tapped', ({ data }) => callback(data))]);
  }
}

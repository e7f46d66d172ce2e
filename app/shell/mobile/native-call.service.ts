/*
 * Passes response statuses, user data and errors from the page to the native side, through a
 * bridge object on Android and through message handlers on iOS. The public methods wrap their
 * calls in one private helper, which catches what a call throws and reports it to analytics under
 * the given event.
 */
import type { MobileBridge } from '@app/core/mobile/mobile-bridge';
import { AnalyticsEvent } from '@app/core/tracking/analytics-event';
import type { PhoneShell } from './phone-shell';

/** Messages to the shell. The page goes on whether or not they arrive. */
export class NativeCallService implements Required<MobileBridge['nativeCall']> {
  constructor(
    private readonly shell: Pick<PhoneShell, 'platform' | 'messageHandlers'>,
    private readonly analytics: MobileBridge['firebaseAnalytics'],
  ) {}

  interceptResponseStatus(status: number): void {
    this.send(AnalyticsEvent.ServerErrorMesssage, () => {
      // Where the native object is missing, the access throws, and `send` turns that into a
      // report.
      if (this.isAndroid) window.AndroidBridge!.interceptResponseStatus(status);
      else this.shell.messageHandlers!.serverSuccessHandler(status);
    });
  }

  sendErrorMessage(): void {
    if (!this.isAndroid) this.send(AnalyticsEvent.ServerErrorMesssage, () => this.shell.messageHandlers!.serverErrorHandler('error'));
  }

  handleUserData(data: unknown): void {
    const json = JSON.stringify(data);
    this.send(AnalyticsEvent.HandleUserData, () => {
      if (this.isAndroid) window.AndroidBridge!.handleUserData(json);
      else this.shell.messageHandlers!.handleUserData(json);
    });
  }

  handleInitError(): void {
    if (this.isAndroid) this.send(AnalyticsEvent.ServerErrorMesssage, () => window.AndroidBridge!.handleInitError());
  }

  private get isAndroid(): boolean {
    // Whatever is not iOS counts as Android, so a platform of another name takes that bridge too.
    return this.shell.platform !== 'ios';
  }

  private send(event: AnalyticsEvent, message: () => void): void {
    try {
      message();
    } catch (error) {
      this.analytics.error(event, error);
    }
  }
}

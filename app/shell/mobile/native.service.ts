/*
 * Registers the phone with the API host and, once it is accepted, opens a push channel whose token
 * goes to the host as well. A notification opens its page only while the app is not in front,
 * which a flag on `window` tells. A refused phone is reported to analytics and a refused token
 * shows a notice; neither failure reaches the caller.
 */
import { Injectable, NgZone, inject } from '@angular/core';
import type { MobileBridge } from '@app/core/mobile/mobile-bridge';
import { AnalyticsEvent } from '@app/core/tracking/analytics-event';
import { NotifyService } from '@app/ui/notify/notify.service';
import { DynamicLinkService } from './dynamic-link.service';
import { NativeApi } from './native.api';
import { PushNotificationService } from './push-notification.service';

/** Later than the notification whose tap has started the app: that one still opens its page. */
const iosPayloadTimer = 20;

/** Registers the phone with the API host, and for notifications. */
@Injectable({ providedIn: 'root' })
export class NativeService {
  private readonly dynamicLinkService = inject(DynamicLinkService);
  private readonly nativeApi = inject(NativeApi);
  private readonly notifyService = inject(NotifyService);
  private readonly pushNotificationService = inject(PushNotificationService);
  private readonly zone = inject(NgZone);
  private deviceInitialized = false;

  init(): void {
    this.dynamicLinkService.init();
  }

  async initPortal(): Promise<void> {
    const { mobile } = window;
    if (!mobile || this.deviceInitialized) return;
    try {
      await this.nativeApi.init(mobile.device);
      // Set only after the host has accepted the phone, so a refused one is tried again at the
      // next call.
      this.deviceInitialized = true;
      this.initPush(mobile);
    } catch (error) {
      mobile.firebaseAnalytics.error(AnalyticsEvent.PushError, error);
    }
  }

  /** The API host has lost the phone. */
  async reInitPortal(): Promise<void> {
    // Without this, `initPortal` would return at once.
    this.deviceInitialized = false;
    await this.initPortal();
  }

  private initPush({ device: { uuid }, pushNotificationFactory }: MobileBridge): void {
    const channel = pushNotificationFactory.create();
    // Belongs to this channel alone: registering the phone again creates a new one, whose token is
    // sent again.
    let isRegistered = false;
    channel.on('registration', async ({ value: token }) => {
      if (isRegistered) return;
      try {
        await this.nativeApi.requestPush({ token, uuid, project: 'ks_hybrid_app' });
        // Stays false after a refusal, so that the next token gets its try.
        isRegistered = true;
      } catch {
        this.notifyService.error($localize`Ooops! Something went wrong`, { delay: 4000 });
      }
    });
    channel.on('notification', (payload) => {
      // The callback may come from outside Angular's zone; running it inside lets change detection
      // notice the new page.
      if (!window.isForeground) this.zone.run(() => this.pushNotificationService.onPushNotification(payload));
    });
    channel.on('error', ({ message }) => console.error(`PUSH ERROR: ${message}`));
    setTimeout(() => (window.isForeground = true), iosPayloadTimer);
  }
}

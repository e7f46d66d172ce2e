/*
 * Gathers what the phone can do in one object for the page. Most fields are built from the shell
 * during construction, and a missing plugin leaves its field undefined or gets a fallback that
 * does nothing. The device comes later, from storage, once the shell is ready; the shell's events,
 * the links and clicks on mail addresses are hooked up then too. Hiding and resuming switch a flag
 * on `window` that decides whether a notification opens its page.
 */
import type { MobileBridge } from '@app/core/mobile/mobile-bridge';
import { NativePlugin, type NativePlugins } from '@app/core/mobile/native-plugins';
import { PhoneStripeSdk } from '@app/features/payments/api/phone-stripe-sdk';
import { CompanyId } from '@frontend/global/company/company';
import { ActionSheetService } from './action-sheet.service';
import { FocusScrollService } from './focus-scroll.service';
import { LinkHandlerService } from './link-handler.service';
import { MediaPickerService } from './media-picker.service';
import { MobileStorage } from './mobile-storage';
import { NativeCallService } from './native-call.service';
import { MOBILE_APP_CONFIG, type MobileAppConfig, PhoneDevice } from './phone-device';
import type { PhoneShell } from './phone-shell';
import { PushNotificationChannel } from './push-notification-channel';

/** Later than the notification whose tap has brought the app back: that one still opens its page. */
const RESUME_DELAY = 20;
/** The first version with a sign-in for calendars. */
const CALENDAR_VERSION = 43;
/**
 * Further labels may stand in the middle, but each has to end in a dot, so a longer word that
 * merely ends in the name does not match.
 */
const DORMLY_PHONE = /^phone\.(.+\.)?dormly\.localhost$/;

/** The page's way to the phone. */
export class PhoneBridge implements MobileBridge {
  /**
   * Undefined until `onDeviceReady` has read the config.
   */
  device!: PhoneDevice;
  isInited = false;

  readonly scroll = new FocusScrollService();
  /**
   * These fields read `this.shell`, so the constructor's parameter has to be assigned before they
   * are initialised.
   */
  readonly storage = new MobileStorage(this.shell.preferences);
  readonly mediaPicker = new MediaPickerService(this.shell);
  readonly actionSheet = new ActionSheetService(this.shell);
  readonly linkHandler = new LinkHandlerService(this.shell);
  readonly geolocation = this.shell.geolocation;
  readonly pushNotificationFactory = { create: () => new PushNotificationChannel(this.shell) };

  readonly apple = this.shell.plugins.SignInWithApple;
  readonly google = this.shell.plugins.GoogleAuth;
  readonly facebook = this.shell.plugins.FacebookLogin;
  readonly share = this.shell.plugins.Share;
  readonly rateUsApi = this.shell.plugins.RateUs;
  readonly stripeSdkService = this.shell.plugins.MobileStripe && new PhoneStripeSdk(this.shell.plugins.MobileStripe);
  readonly fileTransfer = this.shell.plugins.FileTransfer;
  readonly orientation = this.shell.plugins.ScreenOrientation;
  /**
   * Callers use it without a check, so it has to be an object even where the plugin is missing.
   */
  readonly firebaseAnalytics: NativePlugins['FirebaseAnalytics'] = this.shell.plugins.FirebaseAnalytics ?? {
    event: () => undefined,
    error: () => undefined,
  };

  /**
   * Fields are initialised in order: placed above `firebaseAnalytics`, this would receive
   * undefined.
   */
  readonly nativeCall = new NativeCallService(this.shell, this.firebaseAnalytics);

  readonly pluginHost = {
    isPluginAvailable: (name: NativePlugin) => !!this.shell.plugins[name],
    getPlatform: () => this.shell.platform,
  };

  readonly dynamicLinks = {
    isAvailable: this.pluginHost.isPluginAvailable(NativePlugin.DynamicLinks),
    init: (onOpen: (params: Record<string, string>) => void) => this.shell.plugins.DynamicLinks?.listen(onOpen),
  };

  readonly pdfPreview = {
    isAvailable: this.pluginHost.isPluginAvailable(NativePlugin.PdfPreview),
    // A missing plugin and a failed question both count as no.
    canPreview: async (options: object) => (await this.shell.plugins.PdfPreview?.canPreview(options).catch(() => false)) ?? false,
    open: async (options: object) => this.shell.plugins.PdfPreview?.open(options),
  };

  constructor(private readonly shell: PhoneShell) {}

  async onDeviceReady(): Promise<void> {
    if (this.isInited) return;
    // Set before the first `await`, so that a second call meanwhile does not add all listeners
    // twice.
    this.isInited = true;
    this.device = new PhoneDevice((await this.storage.get<MobileAppConfig>(MOBILE_APP_CONFIG))!);
    this.shell.on('resume', () => this.onDeviceResume());
    this.shell.on('hide', () => this.onDeviceHide());
    // Can be passed on directly, being an arrow function that needs no `this`.
    this.shell.on('focus', this.scroll.handleDocumentFocus);
    this.linkHandler.startListening();
    document.addEventListener('click', ({ target }) => void this.writeMail(target as Element));
  }

  onDeviceHide(): void {
    window.isForeground = false;
  }

  onDeviceResume(): void {
    setTimeout(() => (window.isForeground = true), RESUME_DELAY);
  }

  companyId(): string {
    return DORMLY_PHONE.test(location.hostname) ? CompanyId.Dormly : CompanyId.Keystead;
  }

  getLocationHost(): string {
    return location.host;
  }

  isCalendarSignInAvailable(): boolean {
    // `parseInt` stops at the dot: "9.5" gives 9, which is too low, and "43.0" gives 43, which is
    // enough. As text, "9.5" would come after "43".
    return parseInt(this.device.app_version) >= CALENDAR_VERSION;
  }

  private async writeMail(target: Element): Promise<void> {
    const address = target instanceof HTMLAnchorElement && target.href.includes('mailto:') ? target.href : '';
    // The shell is asked first, so nothing is opened on a phone that has no app for mail
    // addresses.
    if (address && (await this.shell.addresses.canOpen(address))) await this.shell.addresses.open(address);
  }
}

import type { StripeCalls } from '@app/features/payments/api/stripe-client';
import type { MediaPickerSource } from './media-picker-source';
import type { NativePlugin, NativePlugins } from './native-plugins';

/** What the phone apps offer the page as `window.mobile`. Absent in a browser: test for it before each use. */
export interface MobileBridge {
  readonly device: MobileDevice;
  readonly actionSheet: MobileActionSheet;
  readonly mediaPicker: MobileMediaPicker;
  readonly storage: MobileStorage;
  readonly pdfPreview: { isAvailable: boolean; canPreview(options: object): Promise<boolean>; open(options: object): Promise<void> };
  readonly linkHandler: {
    startListening(): void;
    stopListening(): void;
    openBrowser(address: string): void;
    openLink(address: string): void;
  };
  readonly nativeCall: {
    interceptResponseStatus(status: number): void;
    sendErrorMessage(): void;
    handleUserData(data: unknown): void;
    handleInitError(): void;
  };
  readonly dynamicLinks: { isAvailable: boolean; init(onOpen: (params: Record<string, string>) => void): void };
  readonly pushNotificationFactory: { create(): MobilePushChannel };
  readonly geolocation: { getCurrentPosition(): Promise<Pick<GeolocationPosition, 'coords'>> };
  readonly pluginHost: { isPluginAvailable(name: NativePlugin): boolean; getPlatform(): string };
  readonly firebaseAnalytics: NativePlugins['FirebaseAnalytics'];
  /** These are missing where the phone doesn't have them. */
  readonly apple?: NativePlugins['SignInWithApple'];
  readonly google?: NativePlugins['GoogleAuth'];
  readonly facebook?: NativePlugins['FacebookLogin'];
  readonly share?: NativePlugins['Share'];
  readonly rateUsApi?: NativePlugins['RateUs'];
  readonly stripeSdkService?: StripeCalls;
  readonly fileTransfer?: unknown;
  readonly orientation?: unknown;
  readonly isInited: boolean;
  companyId(): string;
  getLocationHost(): string;
  /** Whether this version of the app can sign in to calendars. */
  isCalendarSignInAvailable(): boolean;
  onDeviceReady(): Promise<void>;
}

export enum MobilePlatform {
  iOS = 'ios',
  Android = 'android',
}

export interface MobileDevice {
  platform: MobilePlatform;
  uuid: string;
  manufacturer: string;
  model: string;
  /** The version of the operating system. */
  version: string;
  app_version: string;
  front_version: string;
  isAndroid(): boolean;
  isIOS(): boolean;
}

export interface MobileActionSheet {
  /** Resolves to the key of the chosen entry, or to nothing. */
  open(entries: { key: string; value: string; displayed?: () => boolean }[]): Promise<string | null | undefined>;
  /** Runs what was chosen. */
  create(entries: { text: string; click: () => void }[]): Promise<void>;
}

export interface MobilePickerOptions {
  source?: MediaPickerSource;
  /** Width over height. */
  cropRatio?: number;
  fixAspectRatio?: boolean;
  quality?: number;
  direction?: 'REAR' | 'FRONT';
}

/** Each resolves to nothing when the user has taken none. */
export interface MobileMediaPicker {
  isAvailable: boolean;
  takePicture(options: MobilePickerOptions): Promise<File[] | null>;
  takeVideo(options: MobilePickerOptions): Promise<File | null>;
}

export interface MobileStorage {
  isSupported: true;
  get<Value>(key: string): Promise<Value | null>;
  set(key: string, value: unknown): Promise<true>;
  remove(...keys: string[]): Promise<true>;
}

export interface PushEvents {
  /** The device can be reached by this token. */
  registration: { value: string };
  /** What the server has attached. */
  notification: PushPayload;
  error: { message: string };
}

export interface PushPayload extends Record<string, unknown> {
  action?: string;
}

export interface MobilePushChannel {
  on<Event extends keyof PushEvents>(event: Event, callback: (data: PushEvents[Event]) => void): void;
}

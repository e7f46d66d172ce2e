import type { MediaPickerSource } from './media-picker-source';

/** What the phone apps' native shell offers the page as `window.mobile`. Absent in a browser: test for it before each use. */
export interface MobileBridge {
  device: MobileDevice;
  storage?: MobileStorage;
  actionSheet?: MobileActionSheet;
  mediaPicker?: MobileMediaPicker;
  firebaseAnalytics: {
    event(category: string, parameters: Record<string, unknown>): void;
    error(name: string, error: unknown): void;
  };
  linkHandler: { openBrowser(address: string): void; openLink(address: string): void };
  nativeCall: { interceptResponseStatus(status: number): void; sendErrorMessage(): void; handleUserData(data: unknown): void };
  fileTransfer?: unknown;
  companyId(): string;
  getLocationHost(): string;
  onDeviceReady(): Promise<void>;
}

export interface MobileDevice {
  platform: string;
  uuid: string;
  manufacturer: string;
  model: string;
  version: string;
  app_version: string;
  front_version: string;
  isAndroid(): boolean;
  isIOS(): boolean;
}

export interface MobileActionSheet {
  /** Resolves to the key of the chosen entry, or to nothing. */
  open(entries: { key: string; value: string }[]): Promise<string | null | undefined>;
}

export interface MobilePickerOptions {
  source?: MediaPickerSource;
  /** Width over height. */
  cropRatio?: number;
  fixAspectRatio?: boolean;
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

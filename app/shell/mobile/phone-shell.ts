import type { NativePlugins } from '@app/core/mobile/native-plugins';

/** What the native shell has put on the page before any of its scripts runs. */
export interface PhoneShell {
  /** "ios", or another one. */
  readonly platform: string;
  /** Those of this version of the app. */
  readonly plugins: Partial<NativePlugins>;
  readonly preferences: {
    get(key: string): Promise<unknown>;
    set(key: string, value: string): Promise<void>;
    remove(key: string): Promise<void>;
  };
  readonly browser: { open(address: string): Promise<void>; close(): Promise<void> };
  /** Addresses that other apps open, or this one itself. */
  readonly addresses: { canOpen(address: string): Promise<boolean>; open(address: string): Promise<void> };
  readonly geolocation: { getCurrentPosition(): Promise<Pick<GeolocationPosition, 'coords'>> };
  readonly push: PushService;
  /** That of older versions. */
  readonly actionSheet?: { show(options: OldActionSheetOptions): Promise<number> };
  /** On iOS. */
  readonly messageHandlers?: Record<'serverSuccessHandler' | 'serverErrorHandler' | 'handleUserData', (data: unknown) => void>;
  on(event: 'resume' | 'hide' | 'focus', handler: () => void): void;
}

export interface PushService {
  /** Whether the user lets the app receive notifications. */
  requestPermission(): Promise<boolean>;
  register(): Promise<void>;
  listen<Event extends keyof ShellPushEvents>(event: Event, handler: (data: ShellPushEvents[Event]) => void): Promise<void>;
  removeListeners(): Promise<void>;
}

export interface ShellPushEvents {
  registered: { value: string };
  failed: { message: string };
  /** While the app runs. */
  received: ShellNotification;
  /** The user has opened it. */
  tapped: ShellNotification;
}

interface ShellNotification {
  title?: string;
  data: Record<string, unknown>;
}

export interface OldActionSheetOptions {
  androidTheme: 'light';
  title: string;
  buttonLabels: string[];
  addCancelButtonWithLabel: string;
  androidEnableCancelButton: true;
  position: [x: number, y: number];
}

/** Of the Android app. */
export interface AndroidBridge {
  interceptResponseStatus(status: number): void;
  handleUserData(json: string): void;
  handleInitError(): void;
}

declare global {
  interface Window {
    phoneShell?: PhoneShell;
    AndroidBridge?: AndroidBridge;
    /** False while the app is hidden, and until push notifications are set up. */
    isForeground?: boolean;
  }
}

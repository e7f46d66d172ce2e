/*
 * Describes the calls between the page and the native shell of the phone apps. The enum's string
 * values reappear as the keys of `NativePlugins`, so a renamed plugin has to change in both.
 * `MobileBridge` takes several of its members' types from here, and this code takes the picker
 * options from there; both imports are of types alone and leave no cycle at run time.
 */
import type { StripeClient, StripeCollectOptions } from '@app/features/payments/api/stripe-client';
import type { MobilePickerOptions } from './mobile-bridge';

/** The plugins, by the names under which the native shell registers them. */
export enum NativePlugin {
  /**
   * The value on the right is what has to match the shell; the member's name is free and here
   * differs from it.
   */
  AppleAuth = 'SignInWithApple',
  FacebookAuth = 'FacebookLogin',
  GoogleAuth = 'GoogleAuth',
  ActionSheets = 'ActionSheets',
  FileTransfer = 'FileTransfer',
  FirebaseAnalytics = 'FirebaseAnalytics',
  DynamicLinks = 'DynamicLinks',
  MediaPicker = 'MediaPicker',
  PdfPreview = 'PdfPreview',
  ScreenOrientation = 'ScreenOrientation',
  Share = 'Share',
  RateUs = 'RateUs',
  MobileStripe = 'MobileStripe',
  Storage = 'Storage',
}

/** What the page asks of each. */
export interface NativePlugins {
  SignInWithApple: { authorize(options: object): Promise<{ response: AppleResponse }> };
  /**
   * The token may be missing from a login that resolves, so test for it before use.
   */
  FacebookLogin: { login(options: object): Promise<{ accessToken?: { token: string } }>; logout(): Promise<void> };
  GoogleAuth: {
    signIn(options: object): Promise<{ authentication: { accessToken: string }; serverAuthCode: string }>;
    signOut(): Promise<void>;
  };
  /** -1 stands for "Cancel". */
  ActionSheets: { show(options: { actions: string[] }): Promise<{ actionIndex: number }> };
  /**
   * `unknown` forces a caller to narrow or cast before touching a member.
   */
  FileTransfer: unknown;
  FirebaseAnalytics: { event(category: string, parameters: Record<string, unknown>): void; error(name: string, error: unknown): void };
  DynamicLinks: { listen(onOpen: (params: Record<string, string>) => void): void };
  MediaPicker: {
    /**
     * The pictures may come as one string, as a list or not at all. The bridge's own picker
     * promises `File[]` or null instead, so the two results can't stand in for each other.
     */
    takePicture(options: MobilePickerOptions): Promise<{ base64String?: string | string[] }>;
    /** The web view can fetch the address. */
    takeVideo(options: MobilePickerOptions): Promise<{ webPath?: string }>;
  };
  PdfPreview: { canPreview(options: object): Promise<boolean>; open(options: object): Promise<void> };
  ScreenOrientation: unknown;
  Share: { shareText(text: string): Promise<void> };
  RateUs: { callRateUs(): Promise<void> };
  /** The payment provider's own: each call answers as its script does. */
  MobileStripe: {
    /**
     * The results are derived from `StripeClient`, so a change of its signatures reaches these
     * calls by itself.
     */
    confirmCardSetup(options: MobileStripeOptions): ReturnType<StripeClient['confirmCardSetup']>;
    confirmCardPayment(options: MobileStripeOptions): ReturnType<StripeClient['confirmCardPayment']>;
    collectBankAccountForSetup(options: MobileStripeOptions & StripeCollectOptions): ReturnType<StripeClient['collectBankAccountForSetup']>;
  };
  Storage: unknown;
}

/**
 * Key and secret travel with each call, so neither can be left out of any of the three.
 */
export interface MobileStripeOptions {
  /** The publishable key. */
  stripe_pk: string;
  clientSecret: string;
}

/**
 * Apple hands out email and names only when a user first authorizes the app; later answers bring
 * just the code and the user.
 */
interface AppleResponse {
  email?: string;
  givenName?: string;
  familyName?: string;
  authorizationCode: string;
  user: string;
}

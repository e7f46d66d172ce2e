import type { MobileBridge } from '@app/core/mobile/mobile-bridge';

/** What the phone apps' shell offers to sign in with. Each part is missing where the shell doesn't have it. */
interface SocialBridge extends MobileBridge {
  apple?: { authorize(options: object): Promise<{ response: AppleResponse }> };
  google?: {
    signIn(options: object): Promise<{ authentication: { accessToken: string }; serverAuthCode: string }>;
    signOut(): Promise<void>;
  };
  facebook?: { login(options: object): Promise<{ accessToken?: { token: string } }>; logout(): Promise<void> };
}

interface AppleResponse {
  email?: string;
  givenName?: string;
  familyName?: string;
  authorizationCode: string;
  user: string;
}

export const socialBridge = (): SocialBridge | undefined => window.mobile;

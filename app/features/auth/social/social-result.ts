import type { SocialProvider } from '../api/social-provider';

/** What the API host needs of a provider to recognise the visitor. */
export interface AppleResult {
  provider: SocialProvider.Apple;
  from_web: boolean;
  email?: string;
  first_name?: string;
  last_name?: string;
  authCode: string;
  /** Of the phone apps alone. */
  apple_user_id?: string;
}

export interface GoogleResult {
  provider: SocialProvider.Google;
  access_token?: string;
  /** Of the phone apps alone. On Android there is nothing else. */
  code?: string;
}

export interface FacebookResult {
  provider: SocialProvider.Facebook;
  access_token?: string;
}

export interface SocialResults {
  [SocialProvider.Apple]: AppleResult;
  [SocialProvider.Google]: GoogleResult;
  [SocialProvider.Facebook]: FacebookResult;
}

export type SocialResult = SocialResults[SocialProvider];

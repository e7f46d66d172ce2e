/** Where the vendors keep their scripts, unless the configuration names other addresses. */
export class SocialSdkUrls {
  static readonly GOOGLE_SDK = 'https://accounts.google.com/gsi/client';
  static readonly FACEBOOK_SDK = (locale: string) => `https://connect.facebook.net/${locale.replace('-', '_')}/sdk.js`;
  static readonly APPLE_SDK = (locale: string) =>
    `https://appleid.cdn-apple.com/appleauth/static/jsapi/appleid/1/${locale}/appleid.auth.js`;
}

/** Also the last part of the address that takes the provider's answer. */
export enum SocialProvider {
  Apple = 'apple-id',
  Google = 'google',
  Facebook = 'facebook',
}

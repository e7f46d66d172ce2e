/*
 * Sends sign-in and sign-out to the provider of a given key and remembers the last result. signIn
 * sets userData only once the provider has succeeded, and signOut reads from it which provider to
 * leave.
 */
import type { SocialProvider } from '../api/social-provider';
import type { AuthSocialProvider } from './providers/auth-social-provider';
import type { SocialResult, SocialResults } from './social-result';

/** The providers of one kind of device. */
export abstract class SocialRegistry {
  abstract readonly PROVIDERS: { readonly [Key in SocialProvider]: AuthSocialProvider<Key> };

  /** Of the last sign-in. */
  userData: SocialResult | null = null;

  hasSomeAvailable(): boolean {
    return Object.values(this.PROVIDERS).some(({ isAvailable }) => isAvailable);
  }

  isAvailable(key: SocialProvider): boolean {
    return this.PROVIDERS[key].isAvailable;
  }

  async signIn<Key extends SocialProvider>(key: Key, options?: object): Promise<SocialResults[Key]> {
    const result = await this.PROVIDERS[key].signIn(options);
    this.userData = result;
    return result;
  }

  async signOut(): Promise<void> {
    if (!this.userData) return;
    const { provider } = this.userData;
    // Cleared before the wait: a second call meanwhile returns at once, and a failing provider
    // does not bring the data back.
    this.userData = null;
    await this.PROVIDERS[provider].signOut();
  }
}

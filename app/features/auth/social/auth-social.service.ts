/*
 * Sends each sign-in to the registry that can handle it, the one of the phone shell or the one of
 * the browser. The last result is kept in userData, so that signing out reaches the provider that
 * was used.
 */
import { Injectable, inject } from '@angular/core';
import { SignOutService } from '../api/sign-out.service';
import type { SocialProvider } from '../api/social-provider';
import { AuthSocialMobileService } from './auth-social-mobile.service';
import { AuthSocialWebService } from './auth-social-web.service';
import type { SocialRegistry } from './social-registry';
import type { SocialResult, SocialResults } from './social-result';

/** Signing in with an account of another service, in a browser and inside the phone apps. */
@Injectable({ providedIn: 'root' })
export class AuthSocialService {
  private readonly authSocialMobileService = inject(AuthSocialMobileService);
  private readonly authSocialWebService = inject(AuthSocialWebService);

  userData: SocialResult | null = null;

  constructor() {
    inject(SignOutService).farewells.push(() => this.signOut());
  }

  hasSomeAvailable(): boolean {
    return this.offered.hasSomeAvailable();
  }

  isAvailable(key: SocialProvider): boolean {
    return this.offered.isAvailable(key);
  }

  async signIn<Key extends SocialProvider>(key: Key, options?: object): Promise<SocialResults[Key]> {
    const result = await this.registryOf(key).signIn(key, options);
    // Set only after the provider has answered, so a failed attempt leaves the earlier result in
    // place.
    this.userData = result;
    return result;
  }

  async signOut(): Promise<void> {
    if (!this.userData) return;
    const { provider } = this.userData;
    // Cleared before the wait, so a second call meanwhile returns at once.
    this.userData = null;
    await this.registryOf(provider).signOut();
  }

  private get offered(): SocialRegistry {
    return window.isApp ? this.authSocialMobileService : this.authSocialWebService;
  }

  /**
   * An app whose shell lacks Apple still gets the browser's provider here, although isAvailable
   * tells false.
   */
  private registryOf(key: SocialProvider): SocialRegistry {
    return this.offered.isAvailable(key) ? this.offered : this.authSocialWebService;
  }
}

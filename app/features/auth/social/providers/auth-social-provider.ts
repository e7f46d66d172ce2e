import { isOffered } from '@app/core/config/is-offered';
import { ScriptLoadState, loadScript } from '@app/core/tracking/load-script';
import type { SocialProvider } from '../../api/social-provider';
import { SocialProviderNotReadyError, SocialProviderNotReadyYetError } from '../social-errors';
import type { SocialResults } from '../social-result';

/** One way to sign in with an account of another service. */
export interface AuthSocialProvider<Key extends SocialProvider = SocialProvider> {
  readonly PROVIDER: Key;
  readonly initState: ScriptLoadState;
  readonly isAvailable: boolean;
  initialize(): Promise<void>;
  signIn(options?: object): Promise<SocialResults[Key]>;
  signOut(): Promise<void>;
}

export interface SocialProviderConfig {
  enabled?: boolean;
  client_id?: string;
  /** Takes the place of the vendor's own script. */
  sdk_url?: string;
}

/** In a browser: drives the vendor's script, which is loaded with the first sign-in. */
export abstract class AuthSocialWebProvider<Key extends SocialProvider> implements AuthSocialProvider<Key> {
  abstract readonly PROVIDER: Key;
  protected abstract readonly sdkUrl: string;

  initState = ScriptLoadState.NotLoaded;

  constructor(protected readonly config: SocialProviderConfig = {}) {}

  get isAvailable(): boolean {
    return isOffered(this.config);
  }

  async initialize(): Promise<void> {
    if (!this.isAvailable || this.initState !== ScriptLoadState.NotLoaded) return;
    this.initState = ScriptLoadState.Loading;
    try {
      await loadScript(this.config.sdk_url ?? this.sdkUrl);
      this.start();
      this.initState = ScriptLoadState.Loaded;
    } catch (error) {
      this.initState = ScriptLoadState.NotLoaded;
      throw new SocialProviderNotReadyError(this.PROVIDER, error);
    }
  }

  async signIn(options?: object): Promise<SocialResults[Key]> {
    if (this.initState === ScriptLoadState.Loading) throw new SocialProviderNotReadyYetError(this.PROVIDER);
    await this.initialize();
    return this.ask(options);
  }

  async signOut(): Promise<void> {}

  /** Makes the loaded script ready to be asked. */
  protected abstract start(): void;
  protected abstract ask(options?: object): Promise<SocialResults[Key]>;
}

import type { SocialProvider } from '../api/social-provider';

/** The provider's script could not be loaded or started. */
export class SocialProviderNotReadyError extends Error {
  constructor(
    readonly provider: SocialProvider,
    cause: unknown,
  ) {
    super(`Social provider "${provider}" is not ready. Are there errors on your console?`, { cause });
  }
}

/** Asked while the provider's script is still loading. */
export class SocialProviderNotReadyYetError extends Error {
  constructor(readonly provider: SocialProvider) {
    super(`Provider "${provider}" is not ready yet. Are there errors on your console?`);
  }
}

export class SocialLoginCancelledError extends Error {
  constructor() {
    super('User cancelled login or did not fully authorize.');
  }
}

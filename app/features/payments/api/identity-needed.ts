/** Money is paid out to nobody whose identity isn't known. */
export const IDENTITY_NEEDED = $localize`Identity Verification is required to access this feature. Please verify your account.`;
/** Where it is verified. */
export const IDENTITY_STATE = 'gen2account_settings.security';

/** Why pages around online payments are closed: staff can switch these off for everybody, or for one account. */
export const PAYMENTS_UNAVAILABLE = $localize`Online payments aren't available for your account at the moment.`;

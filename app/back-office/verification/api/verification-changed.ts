/** Tells staff that something was handed in or decided: lists and pages are read again. */
export const VERIFICATION_CHANGED = 'Modules\\Verification\\Events\\VerificationChanged';

/** Tells staff that something was reported, written or decided: lists and pages are read again. */
export const MODERATION_CHANGED = 'Modules\\Moderation\\Events\\ModerationChanged';

export const QUICKBOOK_SYNC = 'quickbookSyncData';

/** What features keep in the local storage for as long as somebody is signed in. */
export const SESSION_KEYS = [QUICKBOOK_SYNC];

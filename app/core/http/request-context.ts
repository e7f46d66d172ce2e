import { HttpContext, HttpContextToken } from '@angular/common/http';

/** Off: the address is taken as it stands instead of being put behind the API host. */
export const EXTERNAL_API_URL = new HttpContextToken(() => true);
export const IGNORE_ERROR_NOTIFY = new HttpContextToken(() => false);
export const IGNORE_LOADING_BAR = new HttpContextToken(() => false);
export const WITH_COMPANY_FILTER = new HttpContextToken(() => false);
/** Wins over `WITH_COMPANY_FILTER`. */
export const IGNORE_COMPANY_FILTER = new HttpContextToken(() => false);
export const JSON_API_REQUEST = new HttpContextToken(() => false);
export const SKIP_TOKEN_REFRESH = new HttpContextToken(() => false);
/** Bearer token of this one request. */
export const REQUEST_ACCESS_TOKEN = new HttpContextToken<string | null>(() => null);
export const CACHE_REQUEST = new HttpContextToken<boolean | { id?: string; maxAge?: number }>(() => false);
export const NOT_FOUND_REDIRECT = new HttpContextToken<{ routerLink: string; queryParams?: Record<string, unknown> } | null>(() => null);

/** The bar at the top of the page stays away: what has been pressed, or what is read, shows by itself that it takes its time. */
export const withoutBar = () => new HttpContext().set(IGNORE_LOADING_BAR, true);
/** A failure raises no notice: whoever asks tells it in its own place. */
export const withoutNotice = () => new HttpContext().set(IGNORE_ERROR_NOTIFY, true);
/** Neither of them: nobody waits for it, or everything is told where it was asked. */
export const inBackground = () => withoutBar().set(IGNORE_ERROR_NOTIFY, true);

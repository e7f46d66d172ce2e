import { HttpContextToken } from '@angular/common/http';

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

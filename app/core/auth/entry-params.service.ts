import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '../storage/local-storage.service';

/** Kept until a sign-in is complete, in all tabs, since a link in an e-mail opens a new one. */
const keptNames = [
  'apply_listing_id',
  'application_invitation',
  'screening_id',
  'profile_id',
  'website_href',
  'website_modal',
  'dwelio_preference_listing_match_id',
  'dwelio_preference_listing_match_signature',
  'dashboardUrl',
  'affiliate_token',
  'invite_token',
  'firstName',
  'lastName',
  'empty_email',
] as const;

/** Known to the page that was opened with them alone. A token never goes to the storage. */
const pageNames = ['access_token', 'multiAccount'] as const;

export type EntryParams = Partial<Record<(typeof keptNames)[number] | (typeof pageNames)[number], string>>;

interface KeptParams {
  params: EntryParams;
  keptAt: number;
}

const STORAGE_KEY = 'entry_params';
const LIFETIME = 24 * 60 * 60 * 1000;

/** The parameters with which a visitor arrived: flows that wait for a sign-in continue from them. */
@Injectable({ providedIn: 'root' })
export class EntryParamsService {
  private readonly storage = inject(LocalStorageService);
  /** What this page was opened with, whatever earlier ones have left. */
  readonly arrivalParams = getArrivalParams();
  private pageParams = pick(this.arrivalParams, pageNames);
  private arrival?: Promise<void>;

  async getEntryParams(): Promise<EntryParams> {
    await this.keepArrival();
    return { ...(await this.read()), ...this.pageParams };
  }

  async updateEntryParams(params: EntryParams): Promise<void> {
    await this.keepArrival();
    await this.merge(params);
  }

  /** For the tab that completes a sign-in: each parameter is handed out once, whatever other tabs ask. */
  async takeEntryParams(): Promise<EntryParams> {
    await this.keepArrival();
    return withLock(async () => {
      const params = { ...(await this.read()), ...this.pageParams };
      this.pageParams = {};
      await this.storage.remove(STORAGE_KEY);
      return params;
    });
  }

  private keepArrival(): Promise<void> {
    return (this.arrival ??= this.merge(this.arrivalParams));
  }

  private async merge(params: EntryParams): Promise<void> {
    const news = pick(params, keptNames);
    if (Object.keys(news).length === 0) return;
    await withLock(async () => {
      const kept: KeptParams = { params: { ...(await this.read()), ...news }, keptAt: Date.now() };
      await this.storage.set(STORAGE_KEY, kept);
    });
  }

  private async read(): Promise<EntryParams> {
    const kept = await this.storage.get<KeptParams>(STORAGE_KEY);
    return kept && kept.keptAt > Date.now() - LIFETIME ? kept.params : {};
  }
}

/** Read from the address with which the page was opened: by now the router may show another one. */
function getArrivalParams(): EntryParams {
  const [navigation] = performance.getEntriesByType('navigation');
  if (!navigation) return {};
  // The links of affiliates call it by a shorter name.
  const { affiliate, ...params } = Object.fromEntries(new URL(navigation.name).searchParams);
  return affiliate ? { affiliate_token: affiliate, ...params } : params;
}

function pick(params: EntryParams, names: readonly (keyof EntryParams)[]): EntryParams {
  return Object.fromEntries(names.filter((name) => params[name]).map((name) => [name, params[name]]));
}

async function withLock<Result>(task: () => Promise<Result>): Promise<Result> {
  return 'locks' in navigator ? navigator.locks.request(STORAGE_KEY, task) : task();
}

/*
 * Keeps one match of rentals in local storage until a search takes it. There is a single key, so
 * `set` replaces a match that hasn't been taken yet.
 */
import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';

const KEY = '__DwelioPreferenceListingMatch__';

/** Rentals that a listing partner has found for the visitor. */
export interface DwelioPreferenceListingMatch {
  id: string;
  signature: string;
}

@Injectable({ providedIn: 'root' })
export class DwelioPreferenceListingStorageService {
  private readonly storage = inject(LocalStorageService);

  set(match: DwelioPreferenceListingMatch): Promise<true> {
    return this.storage.set(KEY, match);
  }

  /** It counts for one search. */
  async take(): Promise<DwelioPreferenceListingMatch | null> {
    // A failed read counts as no match. The removal below is awaited, so it is done before the
    // caller gets the match.
    const match = await this.storage.get<DwelioPreferenceListingMatch>(KEY).catch(() => null);
    if (match) await this.storage.remove(KEY);
    return match;
  }
}

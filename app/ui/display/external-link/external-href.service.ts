import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';

export const SKIP_EXTERNAL_WARNING_MESSAGE_STORAGE_KEY = 'skip_external_warning_message';

/** Remembers the addresses that open without a warning, each exactly as it was written. */
@Injectable({ providedIn: 'root' })
export class ExternalHrefService {
  private readonly storage = inject(LocalStorageService);
  private lastWrite = Promise.resolve();

  async getSkippedHrefs(): Promise<string[]> {
    return (await this.storage.get<string[]>(SKIP_EXTERNAL_WARNING_MESSAGE_STORAGE_KEY)) ?? [];
  }

  async isSkippedFor(href: string): Promise<string | null> {
    return (await this.getSkippedHrefs()).find((skipped) => skipped === href) ?? null;
  }

  /** One after the other: each writes the whole list. */
  skipFor(href: string): Promise<void> {
    const write = this.lastWrite.then(async () => {
      const hrefs = new Set([...(await this.getSkippedHrefs()), href]);
      await this.storage.set(SKIP_EXTERNAL_WARNING_MESSAGE_STORAGE_KEY, [...hrefs]);
    });
    this.lastWrite = write.catch(() => {});
    return write;
  }
}

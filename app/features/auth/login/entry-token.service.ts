import { Injectable, inject } from '@angular/core';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UrlService } from '@app/core/router/url.service';
import { withoutSecrets } from '@app/core/tracking/track-referrer';

/** The access token with which some links bring a visitor in. */
@Injectable({ providedIn: 'root' })
export class EntryTokenService {
  private readonly entryParamsService = inject(EntryParamsService);
  private readonly router = inject(HybridRouter);
  private readonly urlService = inject(UrlService);

  /** Gives it once, and leaves no trace of it: who signs out must not be signed in again, nor the next one who reads the address. */
  async take(): Promise<string | undefined> {
    if (!(await this.entryParamsService.getEntryParams()).access_token) return undefined;
    const { access_token, ...others } = await this.entryParamsService.takeEntryParams();
    await this.entryParamsService.updateEntryParams(others);
    this.urlService.url(withoutSecrets(this.router.url).replace(/[?&]$/, ''), true);
    return access_token;
  }
}

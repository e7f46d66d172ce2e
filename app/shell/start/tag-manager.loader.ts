import { DOCUMENT, Injectable, inject } from '@angular/core';
import { AppEnv } from '@app/core/config/api-config';
import { AppConfigService } from '@app/core/config/app-config.service';

const SCRIPT = 'https://www.googletagmanager.com/gtm.js';

/** Adds the organization's tag manager to the page, in production alone. */
@Injectable({ providedIn: 'root' })
export class TagManagerLoader {
  private readonly document = inject(DOCUMENT);
  private readonly appConfigService = inject(AppConfigService);

  addGtmToDom(): void {
    const id = window.company.services?.gtm?.gtm_id;
    if (!id || this.appConfigService.appEnv !== AppEnv.Production) return;

    const script = this.document.createElement('script');
    script.id = 'GTMscript';
    script.async = true;
    script.src = this.applyGtmQueryParams(SCRIPT, { id });
    script.nonce = this.document.querySelector<HTMLMetaElement>('meta[name="CSP_NONCE"]')?.content ?? '';
    this.document.head.insertBefore(script, this.document.head.lastChild);
  }

  private applyGtmQueryParams(address: string, params: Record<string, string>): string {
    return `${address}?${new URLSearchParams(params)}`;
  }
}

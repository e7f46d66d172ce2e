import { Injectable, inject } from '@angular/core';
import { SiteUrlService } from './site-url.service';

/** The address of a page that has a site of its own, by its id. */
@Injectable({ providedIn: 'root' })
export class PublicPageLinkService {
  private readonly siteUrlService = inject(SiteUrlService);

  getLink(id: number | string): string {
    return this.siteUrlService.getPublicUrl(undefined, `tp${id}`);
  }
}

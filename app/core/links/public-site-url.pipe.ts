/*
 * Lets templates turn a host and an optional subdomain into an address through `SiteUrlService`.
 * As a pure pipe it works again only when an argument changes.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { SiteUrlService } from './site-url.service';

/** The address of a public site. */
@Pipe({ name: 'publicSiteUrl' })
export class PublicSiteUrlPipe implements PipeTransform {
  private readonly siteUrlService = inject(SiteUrlService);

  transform(host: string, subdomain?: string): string {
    return this.siteUrlService.getPublicUrl(host, subdomain);
  }
}

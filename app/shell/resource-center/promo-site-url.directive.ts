/*
 * Turns the path bound to promoSiteUrl into a full href through SiteUrlService, again whenever the
 * path changes, and opens it in a new tab without handing over opener or referrer.
 */
import { Directive, computed, inject, input } from '@angular/core';
import { SiteUrlService } from '@app/core/links/site-url.service';

/** A link to a page of the organization's promotional site. */
@Directive({
  selector: 'a[promoSiteUrl]',
  host: { rel: 'noopener noreferrer', target: '_blank', '[attr.href]': 'address()' },
})
export class PromoSiteUrlDirective {
  readonly promoSiteUrl = input.required<string>();

  private readonly siteUrlService = inject(SiteUrlService);
  protected readonly address = computed(() => this.siteUrlService.getPromoUrl(this.promoSiteUrl()));
}

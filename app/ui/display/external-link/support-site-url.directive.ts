/*
 * Turns a help-site path into a full address through SiteUrlService and binds it as the link's
 * href, computed again whenever the path changes; the link opens in a new tab.
 */
import { Directive, computed, inject, input } from '@angular/core';
import { SiteUrlService } from '@app/core/links/site-url.service';

/** A link to an article on the organization's help site. */
@Directive({
  selector: 'a[supportSiteUrl]',
  host: { rel: 'noopener noreferrer', target: '_blank', '[attr.href]': 'address()' },
})
export class SupportSiteUrlDirective {
  readonly supportSiteUrl = input.required<string>();

  private readonly siteUrlService = inject(SiteUrlService);
  protected readonly address = computed(() => this.siteUrlService.getSupportUrl(this.supportSiteUrl()));
}

/*
 * Lets visitors into the search unless the company is Dormly, whose visitors go to the public
 * site's rentals page instead.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { SiteUrlService } from '@app/core/links/site-url.service';
import { CompanyId } from '@frontend/global/company/company';

/** Students have a search of their own. */
@Injectable({ providedIn: 'root' })
export class DormlySearchRedirectGuard extends BaseGuard {
  private readonly siteUrlService = inject(SiteUrlService);

  canActivate(): boolean {
    if (window.company.id !== CompanyId.Dormly) return true;
    const address = `${this.siteUrlService.getPublicUrl(undefined, 'www')}/rentals`;
    // The app stays open behind a new window; in a browser, replace keeps the refused address out
    // of the history.
    if (window.isApp) window.open(address, '_blank', 'noopener');
    else location.replace(address);
    return false;
  }
}

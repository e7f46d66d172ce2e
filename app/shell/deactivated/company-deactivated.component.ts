/*
 * Shows the page of a closed account, with the company's title and promo address for its template.
 * Both are read once at creation, so `window.company` has to be set by then.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';

/** There is no way back into the application from here, but for another account. */
@Component({
  selector: 'company-deactivated',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CompanyMediaUrlPipe, LinkDirective],
  templateUrl: './company-deactivated.component.html',
  styleUrl: './company-deactivated.component.css',
})
export class CompanyDeactivatedComponent {
  protected readonly company = window.company.title;
  protected readonly promoUrl = window.company.promo;

  constructor() {
    // `$localize` runs with the constructor, so the crumb is in the language loaded at that time.
    inject(BreadcrumbService).addLinkCrumb($localize`Closed account`);
  }
}

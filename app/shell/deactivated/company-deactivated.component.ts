import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';

/** There is no way back into the application from here. */
@Component({
  selector: 'company-deactivated',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CompanyMediaUrlPipe],
  templateUrl: './company-deactivated.component.html',
  styleUrl: './company-deactivated.component.css',
})
export class CompanyDeactivatedComponent {
  protected readonly company = window.company.title;
  protected readonly promoUrl = window.company.promo;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Closed account`);
  }
}

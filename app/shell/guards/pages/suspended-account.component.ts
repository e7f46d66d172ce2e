import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import {
  PlaceholderPageBodyDirective,
  PlaceholderPageFooterDirective,
  PlaceholderPageTitleDirective,
} from '@app/ui/display/placeholders/placeholder-page-slots';
import { PlaceholderPageComponent } from '@app/ui/display/placeholders/placeholder-page.component';

@Component({
  selector: 'suspended-account',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    PlaceholderPageBodyDirective,
    PlaceholderPageComponent,
    PlaceholderPageFooterDirective,
    PlaceholderPageTitleDirective,
    RouterLinkDirective,
  ],
  templateUrl: './suspended-account.component.html',
})
export class SuspendedAccountComponent {
  protected readonly company = window.company;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Suspended account`);
  }
}

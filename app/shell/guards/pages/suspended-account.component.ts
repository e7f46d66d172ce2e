import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import {
  PlaceholderPageBodyDirective,
  PlaceholderPageFooterDirective,
  PlaceholderPageTitleDirective,
} from '@app/ui/display/placeholders/placeholder-page-slots';
import { PlaceholderPageComponent } from '@app/ui/display/placeholders/placeholder-page.component';
import { BreadcrumbService } from '../../frame/breadcrumb.service';
import { RouterLinkDirective } from '../../links/router-link.directive';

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

/*
 * Shows the shared connect screen to a tenant, with texts about reaching their landlord. One title
 * serves both the screen and the breadcrumb. The child receives `end` as an input and calls it
 * itself, which hands the tenant's closing message to the end service.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { OnBoardingConnectComponent } from '../connect/on-boarding-connect.component';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { accountDone } from './tenant-end';

/** For tenants who have a home: whose is it? */
@Component({
  selector: 'on-boarding-promo-connect',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingConnectComponent],
  template: `<on-boarding-connect canSkip [description]="description" [end]="end" [title]="title" />`,
})
export class PromoConnectComponent {
  private readonly onBoardingEndService = inject(OnBoardingEndService);

  protected readonly title = $localize`Connect with your landlord`;
  protected readonly description = $localize`Pay rent, send repair requests and chat in one place. We'll ask your landlord to connect with you.`;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb(this.title);
  }

  /**
   * An arrow function, so `this` still holds when the child calls it as a bare value.
   */
  protected readonly end = () => this.onBoardingEndService.end(accountDone);
}

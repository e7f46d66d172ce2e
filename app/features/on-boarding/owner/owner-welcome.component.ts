import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import type { OnBoardingProgress } from '../api/on-boarding.api';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { OnBoardingInviteBaseComponent } from '../frame/on-boarding-invite-base.component';
import { ownerDone } from './owner-on-boarding';

@Component({
  selector: 'on-boarding-welcome',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingInviteBaseComponent],
  template: `<on-boarding-invite-base [completed]="end" />`,
})
export class OwnerWelcomeComponent {
  private readonly onBoardingEndService = inject(OnBoardingEndService);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Welcome`);
  }

  protected readonly end = (progress: OnBoardingProgress): Promise<void> => this.onBoardingEndService.end(ownerDone(progress));
}

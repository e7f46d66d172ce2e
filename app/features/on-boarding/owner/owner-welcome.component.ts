/*
 * Greets an invited owner and passes goOn to the shared invite page, which hands it the progress.
 * From there the flow either ends with the message from ownerDone or moves on to the wizard.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UIRouter } from '@uirouter/core';
import type { OnBoardingProgress } from '../api/on-boarding.api';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { OnBoardingInviteBaseComponent } from '../frame/on-boarding-invite-base.component';
import { OnBoardingState } from '../on-boarding-state';
import { ownerDone } from './owner-on-boarding';

@Component({
  selector: 'on-boarding-welcome',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingInviteBaseComponent],
  template: `<on-boarding-invite-base [completed]="goOn" />`,
})
export class OwnerWelcomeComponent {
  /**
   * Used by goOn when there is an inviter but properties_count is 0 or absent: the wizard would
   * have nothing to list. With a count of 3 the owner goes to the wizard instead.
   */
  private readonly onBoardingEndService = inject(OnBoardingEndService);
  private readonly stateService = inject(UIRouter).stateService;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Welcome`);
  }

  /** Whoever has properties is shown them next. */
  protected readonly goOn = (progress: OnBoardingProgress): Promise<unknown> =>
    progress.inviter && !progress.properties_count
      ? this.onBoardingEndService.end(ownerDone(progress))
      : this.stateService.go(OnBoardingState.Wizard);
}

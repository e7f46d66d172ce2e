/*
 * Shows the progress of the account and hands it to the function of the surrounding page once the
 * user goes on. The request is the shared one of OnBoardingDataService, so an answer that has
 * already come is used again, and the current scenario is set along the way.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { UserDataDirective } from '@app/core/user/user-data.directive';
import { FooterPageComponent } from '@app/shell/frame/footer-page.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { OnBoardingDataService } from '../api/on-boarding-data.service';
import type { OnBoardingProgress } from '../api/on-boarding.api';
import { OnBoardingFloatingActionsDirective, OnBoardingLayoutComponent } from './on-boarding-layout.component';

/** Greets somebody who was invited, with the card of whoever has done it. */
@Component({
  selector: 'on-boarding-invite-base',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    FooterPageComponent,
    OnBoardingFloatingActionsDirective,
    OnBoardingLayoutComponent,
    PhoneMaskPipe,
    UserDataDirective,
    UserInfoComponent,
    UserRoleI18nPipe,
  ],
  templateUrl: './on-boarding-invite-base.component.html',
  styleUrl: './on-boarding-invite-base.component.css',
})
export class OnBoardingInviteBaseComponent {
  /** Where the invitation leads, if it is known. */
  readonly place = input<string>();
  /** Leads on. */
  readonly completed = input.required<(progress: OnBoardingProgress) => Promise<unknown>>();

  protected readonly brand = window.company.title;
  /**
   * Undefined until the answer comes. The subscription ends with the component, but the shared
   * answer outlives it.
   */
  protected readonly progress = toSignal(inject(OnBoardingDataService).onBoardingProgress$);
  protected readonly isLeaving = signal(false);

  /**
   * Wants the loaded progress as an argument, so it can't be called before the answer is there.
   */
  protected async goOn(progress: OnBoardingProgress): Promise<void> {
    this.isLeaving.set(true);
    // The input holds a function because an output couldn't hand back the promise that is awaited
    // here.
    await this.completed()(progress)
      .catch(ignoreFailedRequest)
      .finally(() => this.isLeaving.set(false));
  }
}

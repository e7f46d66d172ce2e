/*
 * Welcomes a tenant with the place they rent, then sends them on by their progress. The rental is
 * loaded on creation and flows through a signal into `place`, while the shared invite component
 * calls goOn() with the progress.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { catchError, of } from 'rxjs';
import type { OnBoardingProgress } from '../api/on-boarding.api';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { OnBoardingInviteBaseComponent } from '../frame/on-boarding-invite-base.component';
import { accountDone } from './tenant-end';
import { TenantOnBoardingRoute, TenantOnBoardingScenario } from './tenant-on-boarding';
import { TenantOnBoardingApi } from './tenant-on-boarding.api';

@Component({
  selector: 'on-boarding-welcome',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingInviteBaseComponent],
  template: `<on-boarding-invite-base [completed]="goOn" [place]="place()" />`,
})
export class TenantWelcomeComponent {
  private readonly onBoardingEndService = inject(OnBoardingEndService);
  private readonly router = inject(HybridRouter);
  /**
   * Undefined until the answer arrives. A failed request becomes null, because toSignal() would
   * otherwise throw the error whenever the signal is read.
   */
  private readonly rental = toSignal(
    inject(TenantOnBoardingApi)
      .getRental()
      .pipe(catchError(() => of(null))),
  );

  protected readonly place = computed(() => {
    // The empty object covers both loading and no rental, so destructuring can't fail.
    const { property, unit } = this.rental() ?? {};
    // Undefined without a property. Empty parts are dropped before joining: unit "2" in "Oak
    // House" with no address gives "2, Oak House", without a trailing comma.
    return property && [unit?.name, property.name, property.fullAddress].filter(Boolean).join(', ');
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Welcome`);
  }

  /**
   * Ending here takes both an inviter and the invite scenario; otherwise the tenant goes to the
   * new-place question.
   */
  protected readonly goOn = ({ inviter, scenario }: OnBoardingProgress): Promise<void> =>
    inviter && scenario === TenantOnBoardingScenario.Invite
      ? this.onBoardingEndService.end(accountDone)
      : this.router.navigateByUrl(TenantOnBoardingRoute.NewPlace);
}

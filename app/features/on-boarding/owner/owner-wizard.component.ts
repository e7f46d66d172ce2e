/*
 * Shows the owner one of two pages, depending on whether the progress names an inviter, and a
 * loading or failed layout until there is progress. The progress signal drives it all: the
 * template picks the page from it, the effect sets the breadcrumb and saves the step, and end
 * builds the closing message from it. A retry raises turn, which loads the progress again.
 */
import { ChangeDetectionStrategy, Component, effect, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { closeNotice } from '@app/core/http/error-body';
import { inBackground } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { catchError, of, switchMap } from 'rxjs';
import { OnBoardingDataService } from '../api/on-boarding-data.service';
import { OnBoardingApi } from '../api/on-boarding.api';
import { OnBoardingConnectComponent } from '../connect/on-boarding-connect.component';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';
import { OnBoardingPropertyComponent } from './on-boarding-property.component';
import { OwnerOnBoardingCategory, ownerDone } from './owner-on-boarding';

/** Invited owners see what they own. All others are asked who manages for them. */
@Component({
  selector: 'on-boarding-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingConnectComponent, OnBoardingLayoutComponent, OnBoardingPropertyComponent],
  template: `
    @if (progress()?.inviter; as inviter) {
      <on-boarding-property [end]="end" [inviter]="inviter" />
    } @else if (progress()) {
      <on-boarding-connect [description]="description" [end]="end" [title]="title" />
    } @else {
      <on-boarding-layout isLoading [hasFailed]="progress() === null" (retry)="turn.set(turn() + 1)" />
    }
  `,
})
export class OwnerWizardComponent {
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly onBoardingEndService = inject(OnBoardingEndService);

  private readonly onBoardingDataService = inject(OnBoardingDataService);
  /**
   * The number itself is not used; a new value is what makes switchMap subscribe to the progress
   * again. Setting the same value would do nothing, hence the increment.
   */
  protected readonly turn = signal(0);
  /** Null when it could not be loaded: the page itself says so. */
  protected readonly progress = toSignal(
    toObservable(this.turn).pipe(
      switchMap(() =>
        this.onBoardingDataService.onBoardingProgress$.pipe(
          catchError((error: unknown) => {
            // The catch sits inside switchMap, so a failure ends only the inner stream. On the
            // outer one it would complete the whole chain, and later turns would load nothing.
            closeNotice(error);
            return of(null);
          }),
        ),
      ),
    ),
  );
  /**
   * Serves both as the connect page's title and as its breadcrumb, so the two stay the same.
   */
  protected readonly title = inject(UserI18nService).getUserRoleI18n({ role: UserRole.Landlord, mode: UserLandlordMode.PM });
  protected readonly description = $localize`You need to connect with your property manager to collaborate.`;
  /**
   * The assertion holds because the template passes end only to the two pages it shows when there
   * is progress. It is an arrow function so that it keeps its this when a child calls it.
   */
  protected readonly end = () => this.onBoardingEndService.end(ownerDone(this.progress()!));

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    effect(() => {
      const progress = this.progress();
      // Covers both undefined, before the first answer, and null, after a failed load. No crumb is
      // added and no step is saved for either.
      if (!progress) return;
      // The saved step becomes 'property' or 'connect'. Neither equals 'welcome', so isGreeted
      // turns false once that step is read back.
      const { Connect, Property } = OwnerOnBoardingCategory;
      breadcrumbService.addLinkCrumb(progress.inviter ? $localize`Your properties` : this.title);
      // Without it, the next visit leads here all the same.
      this.onBoardingApi.setProgress({ step: progress.inviter ? Property : Connect }, inBackground()).catch(() => undefined);
    });
  }
}

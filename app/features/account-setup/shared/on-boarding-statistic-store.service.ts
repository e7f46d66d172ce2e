import { Injectable, computed, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { TransitionService } from '@uirouter/core';
import { EMPTY, Subject, catchError, finalize, switchMap } from 'rxjs';
import { type OnBoardingStatistic, OnBoardingStatisticStatus, areAllPassed } from '../api/on-boarding-statistic';
import { OnBoardingStatisticApi } from '../api/on-boarding-statistic.api';

/** The checklist of a new landlord. Steps are passed on other pages, so it is read again after each of them while one is open. */
@Injectable({ providedIn: 'root' })
export class OnBoardingStatisticStoreService {
  private readonly onBoardingStatisticApi = inject(OnBoardingStatisticApi);
  private readonly userService = inject(UserService);

  private readonly statistic = signal<OnBoardingStatistic | undefined>(undefined);
  private readonly loads = new Subject<void>();
  /** Members work for somebody who has closed it, or will. */
  private readonly isOwn = computed(
    () =>
      this.userService.user().role === UserRole.Landlord && this.userService.meta().onboarding?.status === OnBoardingStatisticStatus.Active,
  );

  private readonly isAnswered = signal(false);
  readonly isAwaited = computed(() => this.isOwn() && !this.isAnswered());

  readonly steps = computed(() => this.statistic()?.steps ?? []);
  readonly isShown = computed(() => this.statistic()?.status === OnBoardingStatisticStatus.Active && this.steps().length > 0);

  constructor() {
    this.loads
      .pipe(
        switchMap(() =>
          this.onBoardingStatisticApi.getStatistics().pipe(
            catchError(() => EMPTY),
            finalize(() => this.isAnswered.set(true)),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((statistic) => this.statistic.set(statistic));
    effect(() => {
      // The host tells of the first property at once, with news of the account.
      this.userService.user();
      if (!this.isOwn()) return this.statistic.set(undefined);
      untracked(() => this.refresh());
    });
    inject(TransitionService).onSuccess({}, () => this.refresh());
  }

  async close(): Promise<void> {
    this.statistic.set(await this.onBoardingStatisticApi.update({ status: OnBoardingStatisticStatus.Closed }));
  }

  refresh(): void {
    if (this.isOwn() && (!this.statistic() || (this.isShown() && !areAllPassed(this.steps())))) this.loads.next();
  }
}

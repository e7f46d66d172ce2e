import { Injectable, inject } from '@angular/core';
import { ReplaySubject, catchError, defer, firstValueFrom, of, share, tap } from 'rxjs';
import { OnBoardingApi } from './on-boarding.api';

/** How far the user had come when the page was loaded. */
@Injectable({ providedIn: 'root' })
export class OnBoardingDataService {
  private readonly onBoardingApi = inject(OnBoardingApi);

  /** The one last fetched or set. */
  currentScenario?: string;

  /** Asked for once. After a failure, the next one who wants to know asks again. */
  readonly onBoardingProgress$ = defer(() => this.onBoardingApi.getProgress()).pipe(
    tap(({ scenario }) => (this.currentScenario = scenario)),
    share({ connector: () => new ReplaySubject(1), resetOnComplete: false, resetOnRefCountZero: false }),
  );

  /** After a reload in the middle, the host is asked. */
  async getScenario(): Promise<string | undefined> {
    if (!this.currentScenario) await firstValueFrom(this.onBoardingProgress$.pipe(catchError(() => of(undefined))));
    return this.currentScenario;
  }
}

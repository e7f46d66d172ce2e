/*
 * Reads and updates the onboarding checklist at a single endpoint, both by way of ApiService. The
 * read stays an observable, so that the store can drop one load for a newer one; the write becomes
 * a promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutBar } from '@app/core/http/request-context';
import { type Observable, firstValueFrom } from 'rxjs';
import type { OnBoardingStatistic } from './on-boarding-statistic';

const ENDPOINT = '/on_boarding/statistics';

@Injectable({ providedIn: 'root' })
export class OnBoardingStatisticApi {
  private readonly apiService = inject(ApiService);

  getStatistics(context = withoutBar()): Observable<OnBoardingStatistic> {
    return this.apiService.get<OnBoardingStatistic>(ENDPOINT, { context });
  }

  /**
   * Sends the status alone and resolves with the whole record, which the store takes as its new
   * state.
   */
  update(changes: Pick<OnBoardingStatistic, 'status'>): Promise<OnBoardingStatistic> {
    return firstValueFrom(this.apiService.patch<OnBoardingStatistic>(ENDPOINT, changes));
  }
}

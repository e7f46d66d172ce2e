/*
 * Ends the first steps and decides where the user lands. The host is told first, then the end is
 * reported with the scenario, and a purpose kept earlier wins over the home page. Pages whose
 * steps the host has already ended can start at goHome.
 */
import { Injectable, inject } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { OnBoardingDataService } from '../api/on-boarding-data.service';
import { OnBoardingStatusService } from '../api/on-boarding-status.service';
import { OnBoardingEventService } from '../on-boarding-event.service';
import type { OnBoardingDone } from './on-boarding-well-done-modal.component';

/** Leads from the first steps into the application. */
@Injectable({ providedIn: 'root' })
export class OnBoardingEndService {
  private readonly onBoardingDataService = inject(OnBoardingDataService);
  private readonly onBoardingEventService = inject(OnBoardingEventService);
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);
  private readonly router = inject(HybridRouter);
  private readonly wellDoneService = inject(WellDoneService);

  async end(data: OnBoardingDone): Promise<void> {
    // If this rejects, goHome isn't run and the purpose stays stored.
    await this.onBoardingStatusService.finish();
    await this.goHome(data);
  }

  /** Once the host knows that they are done. Whoever has come for something gets there, and needs no praise. */
  async goHome(data: OnBoardingDone): Promise<void> {
    // The scenario can be undefined, as getScenario swallows a failed request.
    this.onBoardingEventService.finish(await this.onBoardingDataService.getScenario());
    const purpose = await this.onBoardingStatusService.takePurpose();
    if (purpose) return this.router.navigateByUrl(purpose);
    // Not awaited, so the code of the modal loads while the router is already on its way.
    const modal = import('./on-boarding-well-done-modal.component').then((file) => file.OnBoardingWellDoneModalComponent);
    this.wellDoneService.openAfterNavigate(modal, data);
    return this.router.navigateByUrl(HomeRoute.Main);
  }
}

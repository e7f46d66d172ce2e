/*
 * Asks a tenant whether they look for a new place and sends them on at once, with no submit
 * button. The answer control feeds goOn(), which first stores the scenario with the next step and
 * then opens the matching page. The stored step is what nextTenantState() reads to resume, so step
 * and page have to be chosen from the same answer.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { WizardStepHeaderDescriptionDirective, WizardStepHeaderTitleDirective } from '@app/ui/display/page-pieces/wizard-step-header-slots';
import { WizardStepHeaderComponent } from '@app/ui/display/page-pieces/wizard-step-header.component';
import { WizardYesNoComponent } from '@app/ui/wizard/wizard-yes-no.component';
import { OnBoardingStatusService } from '../api/on-boarding-status.service';
import { OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';
import { CONNECT_STEP, OnBoardingPromoWizardStep, TenantOnBoardingRoute, TenantOnBoardingScenario } from './tenant-on-boarding';

@Component({
  selector: 'onboarding-promo-new-place',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    OnBoardingLayoutComponent,
    ReactiveFormsModule,
    WizardStepHeaderComponent,
    WizardStepHeaderDescriptionDirective,
    WizardStepHeaderTitleDirective,
    WizardYesNoComponent,
  ],
  template: `
    <on-boarding-layout data-test="new-place">
      <div class="on-boarding-column">
        <wizard-step-header>
          <wizard-step-header-title id="new-place-question" i18n>Are you looking for a new place?</wizard-step-header-title>
          <wizard-step-header-description i18n>
            If you'd like to find a new long-term rental hit Yes. If you're happily moved-in just click No.
          </wizard-step-header-description>
        </wizard-step-header>
        <wizard-yes-no aria-labelledby="new-place-question" [formControl]="answer" />
      </div>
    </on-boarding-layout>
  `,
})
export class PromoNewPlaceComponent {
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);
  private readonly router = inject(HybridRouter);

  /**
   * Starts as null, so neither Yes nor No is preselected.
   */
  protected readonly answer = new FormControl<boolean | null>(null);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`New place`);
    // takeUntilDestroyed() is called without a DestroyRef and therefore needs the constructor's
    // injection context. A null value would count as No because of the double negation.
    this.answer.valueChanges.pipe(takeUntilDestroyed()).subscribe((isLooking) => void this.goOn(!!isLooking));
  }

  private async goOn(isLooking: boolean): Promise<void> {
    // Yes gives 'location', the first step of the wizard; No gives 'connect', which is no wizard
    // step and resumes on the connect page.
    const step = isLooking ? OnBoardingPromoWizardStep.Location : CONNECT_STEP;
    // Without it, the next visit begins with this question again.
    await this.onBoardingStatusService.setScenario(TenantOnBoardingScenario.Promo, step).catch(() => undefined);
    // Comes after the awaited save, so the next page doesn't open while the step is still being
    // written. A failed save has been swallowed above and doesn't hold the tenant here.
    await this.router.navigateByUrl(isLooking ? TenantOnBoardingRoute.PromoWizard : TenantOnBoardingRoute.PromoConnect);
  }
}

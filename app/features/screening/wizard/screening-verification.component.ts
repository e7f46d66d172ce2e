import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, computed, inject, signal } from '@angular/core';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { TimerNumberPipe } from '@app/ui/services/dates/timer-number.pipe';
import { UIRouter } from '@uirouter/core';
import { type ScreeningVerification, VerificationResult } from '../api/screening-request-body';
import { ScreeningVerificationApi } from '../api/screening-renter.api';
import { ScreeningRoute } from '../api/screening-route';
import { ScreeningVerificationModalService } from './screening-verification-modal.service';

/** Questions against the clock: the host counts the seconds and the tries, so a reload gives no new ones. */
@Component({
  selector: 'screening-verification',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, PicklineFormsModule, TimerNumberPipe],
  templateUrl: './screening-verification.component.html',
  styleUrl: './screening-verification.component.css',
})
export class ScreeningVerificationComponent {
  private readonly modalService = inject(ScreeningVerificationModalService);
  private readonly router = inject(UIRouter);
  private readonly verificationApi = inject(ScreeningVerificationApi);
  private readonly wellDoneService = inject(WellDoneService);
  private readonly id = this.router.globals.params['id'] as string;
  private readonly applicationId = this.router.globals.params['application_id'] as string;

  protected readonly verification = signal<ScreeningVerification | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly timeDisplay = signal(0);
  protected readonly questions = computed(() => this.verification()?.questions ?? []);
  protected readonly answersFormArray = new FormArray<FormGroup<{ choice_key: FormControl<string | null> }>>([]);
  protected readonly form = new FormGroup({ answers: this.answersFormArray });

  private deadline = 0;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Applications`, ApplicationRoute.Main);
    void this.ask();
    // Outside the zone: each event in it costs a pass over the legacy views.
    const timer = inject(NgZone).runOutsideAngular(() => setInterval(() => this.tick(), 250));
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
  }

  protected async ask(): Promise<void> {
    this.hasFailed.set(false);
    try {
      const verification = await this.verificationApi.create(this.id);
      if (!verification.seconds_left) return await this.giveUp();
      this.answersFormArray.clear();
      for (const _question of verification.questions) {
        this.answersFormArray.push(new FormGroup({ choice_key: new FormControl<string | null>(null, Validators.required) }));
      }
      this.deadline = Date.now() + verification.seconds_left * 1000;
      this.timeDisplay.set(verification.seconds_left);
      this.verification.set(verification);
    } catch {
      this.hasFailed.set(true);
    }
  }

  protected readonly send = () =>
    this.verificationApi.submit(
      this.id,
      this.answersFormArray.getRawValue().map(({ choice_key }) => ({ choice_key: choice_key! })),
    );

  protected async follow(result: VerificationResult): Promise<void> {
    this.deadline = 0;
    switch (result) {
      case VerificationResult.Passed:
        this.wellDoneService.openAfterNavigate(
          import('./screening-request-well-done-modal.component').then((file) => file.ScreeningRequestWellDoneModalComponent),
        );
        return this.leave();
      case VerificationResult.Blocked:
        return this.giveUp();
      case VerificationResult.Incorrect:
        return (await this.modalService.onIncorrectAnswer()) ? this.ask() : this.leave();
      case VerificationResult.Timeout:
        return (await this.modalService.onTimeOut()) ? this.ask() : this.leave();
    }
  }

  private tick(): void {
    if (!this.deadline) return;
    const seconds = Math.max(0, Math.ceil((this.deadline - Date.now()) / 1000));
    this.timeDisplay.set(seconds);
    if (seconds) return;
    const isLast = !this.verification()?.attempts_left;
    void this.follow(isLast ? VerificationResult.Blocked : VerificationResult.Timeout);
  }

  private async giveUp(): Promise<void> {
    await this.modalService.onAttemptEnd(this.id);
    this.router.urlService.url('/');
  }

  private leave(): void {
    this.router.urlService.url(ScreeningRoute.View(this.id, this.applicationId));
  }
}

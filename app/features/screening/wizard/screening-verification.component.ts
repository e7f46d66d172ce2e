/*
 * Runs the identity questions as a wizard of one step with a countdown. The page loads a
 * verification through load(), and begin() turns it into a form, a deadline and a Wizard. From
 * there two paths meet in follow(): the result of a submit, and tick() when the time is up.
 * follow() stops the clock, then leaves, starts over or gives up. The shared state is the
 * deadline, where 0 means that no clock runs.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, inject, signal } from '@angular/core';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { TimerNumberPipe } from '@app/ui/services/dates/timer-number.pipe';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { type ScreeningVerification, VerificationResult } from '../api/screening-request-body';
import { ScreeningVerificationApi } from '../api/screening-renter.api';
import { ScreeningRoute } from '../api/screening-route';
import { ScreeningVerificationModalService } from './screening-verification-modal.service';

/** Questions against the clock: the host counts the seconds and the tries, so a reload gives no new ones. */
@Component({
  selector: 'screening-verification',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [KsWizardStepDirective, PicklineFormsModule, TimerNumberPipe, WizardLayoutComponent],
  templateUrl: './screening-verification.component.html',
  styleUrl: './screening-verification.component.css',
})
export class ScreeningVerificationComponent {
  private readonly modalService = inject(ScreeningVerificationModalService);
  private readonly router = inject(UIRouter);
  private readonly verificationApi = inject(ScreeningVerificationApi);
  private readonly wellDoneService = inject(WellDoneService);
  /**
   * Both ids are read once, when the component is created, and must stand above exitLink, which is
   * built from them.
   */
  private readonly id = this.router.globals.params['id'] as string;
  private readonly applicationId = this.router.globals.params['application_id'] as string;

  protected readonly exitLink = ScreeningRoute.View(this.id, this.applicationId);
  /**
   * Whole seconds left, for display; the deadline is what decides.
   */
  protected readonly timeDisplay = signal(0);
  /**
   * Has no value until begin() has run, and is replaced by a new array with each begin(), so don't
   * keep a reference to an old one.
   */
  protected answers!: FormArray<FormGroup<{ choice_key: FormControl<string | null> }>>;
  protected readonly page = new WizardPage<ScreeningVerification, VerificationResult>({
    param: null,
    load: () => this.load(),
    begin: (verification) => this.begin(verification),
  });

  /**
   * In milliseconds since the epoch, or 0 while nothing is being timed: before the first begin()
   * and after follow().
   */
  private deadline = 0;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Applications`, ApplicationRoute.Main);
    // Outside the zone: each event in it costs a pass over the legacy views.
    const timer = inject(NgZone).runOutsideAngular(() => setInterval(() => this.tick(), 250));
    // Without this the interval would outlive the page and could still open a dialog after the
    // user has left.
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
  }

  /**
   * Resolves to nothing when no seconds are left: the user then sees the closing dialog and is
   * sent home, and there are no questions to begin with.
   */
  private async load(): Promise<ScreeningVerification | void> {
    const verification = await this.verificationApi.create(this.id);
    if (verification.seconds_left) return verification;
    await this.giveUp();
  }

  /**
   * Expects seconds_left above 0, which load() has checked. With 90 the deadline lies 90000 ms
   * ahead and the display starts at 90 at once, without waiting for the first tick.
   */
  private begin({ questions, seconds_left }: ScreeningVerification): Wizard<VerificationResult> {
    // One group for each question, in the order of the questions. The choice starts as null, and
    // the required validator keeps the array invalid until each question has one.
    const answerOf = () => new FormGroup({ choice_key: new FormControl<string | null>(null, Validators.required) });
    this.answers = new FormArray(questions.map(answerOf));
    this.deadline = Date.now() + seconds_left * 1000;
    this.timeDisplay.set(seconds_left);
    return new Wizard<VerificationResult>({
      categories: { identity: $localize`Your identity` },
      steps: [
        {
          id: 'answers',
          category: 'identity',
          title: $localize`Please confirm that it's you`,
          description: $localize`The credit bureau asks a few questions that only you can answer.`,
          control: this.answers,
        },
      ],
      finishText: $localize`Submit`,
      // The answers go out in the order of the questions. The assertion on choice_key leans on the
      // required validator, as the control's type still allows null.
      send: () =>
        this.verificationApi.submit(
          this.id,
          this.answers.getRawValue().map(({ choice_key }) => ({ choice_key: choice_key! })),
        ),
      sent: (result) => this.follow(result),
    });
  }

  /**
   * Takes results from the host as well as those tick() makes up itself, so both ways of ending an
   * attempt are handled alike.
   */
  private async follow(result: VerificationResult): Promise<void> {
    // Has to come before the dialogs: with an expired deadline left in place, the next tick, 250
    // ms later, would call follow() again and open another dialog over the first.
    this.deadline = 0;
    switch (result) {
      case VerificationResult.Passed:
        // Handed over before leave() changes the address, and not awaited: the service gets the
        // promise of the component.
        this.wellDoneService.openAfterNavigate(
          import('./screening-request-well-done-modal.component').then((file) => file.ScreeningRequestWellDoneModalComponent),
        );
        return this.leave();
      case VerificationResult.Blocked:
        return this.giveUp();
      case VerificationResult.Incorrect:
        return (await this.modalService.onIncorrectAnswer()) ? this.page.beginAgain() : this.leave();
      case VerificationResult.Timeout:
        return (await this.modalService.onTimeOut()) ? this.page.beginAgain() : this.leave();
    }
  }

  private tick(): void {
    if (!this.deadline) return;
    // Rounds up, so 0.2 seconds left still shows as 1 and 0 is reached only when the deadline has
    // passed. The lower bound covers a late tick: 3 seconds past the deadline gives 0, not -3.
    const seconds = Math.max(0, Math.ceil((this.deadline - Date.now()) / 1000));
    // Four ticks a second mostly set the same number, and a signal given an equal value notifies
    // nobody.
    this.timeDisplay.set(seconds);
    if (seconds) return;
    // The answers are worth nothing now.
    this.page.wizard()!.isCompleted.set(true);
    // Decided from the loaded record, without asking the host: attempts_left of 0 leads to the
    // closing dialog, 1 or more to the offer of a retry.
    const isLast = !this.page.record()!.attempts_left;
    void this.follow(isLast ? VerificationResult.Blocked : VerificationResult.Timeout);
  }

  /**
   * Goes to the home address only after the dialog is closed, so the user has time to note the
   * phone number and the id.
   */
  private async giveUp(): Promise<void> {
    await this.modalService.onAttemptEnd(this.id);
    this.router.urlService.url('/');
  }

  private leave(): void {
    this.router.urlService.url(this.exitLink);
  }
}

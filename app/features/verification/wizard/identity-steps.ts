/*
 * Keeps the data of the steps in one signal and builds wizard steps that read it. The data is
 * loaded first, then the steps are made, and follow takes the wizard that they run in. Socket
 * events and later reads go through take, which merges them, validates the waiting controls again
 * and may push the wizard on. The phone is left to PhoneProof, while the other steps are done in a
 * window opened by VerificationActionService.
 */
import { Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { UserService } from '@app/core/user/user.service';
import type { Wizard } from '@app/ui/wizard/wizard';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { VerificationActionService } from '../api/verification-action.service';
import type { VerificationSession } from '../api/verification-event';
import { VerificationSocketService } from '../api/verification-socket.service';
import { VerificationStatus } from '../api/verification-status';
import {
  type SessionStep,
  type VerificationSessionError,
  VerificationStep,
  type VerificationStepData,
  VerificationStripeStatus,
  type VerificationSteps,
  isException,
  isSettled,
} from '../api/verification-step';
import { VerificationApi } from '../api/verification.api';
import { VerificationHelper } from '../api/verification.helper';
import { PhoneProof } from './phone-proof';
import { sessionStepTexts } from './session-step-texts';

/**
 * Stands for a step of which nothing has been told, and for the known ones when the user starts
 * anew.
 */
const untouched: VerificationStepData = { is_ready: false, is_verified: false, is_limited: false, error_code: null, status: null };
const { Phone } = VerificationStep;

/** How far the user has proved who they are, and the steps of a wizard that go on from there. Belongs to the page. */
@Injectable()
export class IdentitySteps {
  private readonly userService = inject(UserService);
  private readonly verificationActionService = inject(VerificationActionService);
  private readonly verificationApi = inject(VerificationApi);

  readonly phone = inject(PhoneProof);
  readonly steps = signal<VerificationSteps>({});
  /**
   * Kept by step so that take can validate them again: Angular doesn't rerun a validator because a
   * signal in it has changed.
   */
  private readonly waiting = new Map<VerificationStep, FormControl<null>>();
  /**
   * Unset until follow is called. Events that come before are stored, but move nothing.
   */
  private wizard?: Wizard;

  constructor() {
    inject(VerificationSocketService)
      .verificationSession$.pipe(takeUntilDestroyed())
      .subscribe((session) => this.take(session));
    // What was told meanwhile has been missed.
    inject(SocketService)
      .personal(SocketEvent.Rejoined)
      .pipe(takeUntilDestroyed())
      .subscribe(() => void this.read());
  }

  async load(): Promise<VerificationSteps> {
    const steps = await this.verificationApi.getSteps();
    const { status, is_reset_available } = VerificationHelper.getVerification(this.userService.user()) ?? {};
    // After a decision all is to be proved anew.
    const isAnew = is_reset_available || status === VerificationStatus.Declined || status === VerificationStatus.Ignored;
    // Starting anew keeps the keys and drops what was reached: a finished document and phone both
    // become untouched. The phone isn't loaded then, so its form stays as its constructor left it.
    this.steps.set(isAnew ? Object.fromEntries(Object.keys(steps).map((step) => [step, untouched])) : steps);
    if (!isAnew) await this.phone.load();
    return this.steps();
  }

  of(step: VerificationStep): VerificationStepData {
    return this.steps()[step] ?? untouched;
  }

  /** The first that is still to be done. */
  findOpen(): VerificationStep | undefined {
    // The order is that of getAvailableSteps. Undefined means that nothing is left to do.
    return this.available().find((step) => !isSettled(step, this.of(step)));
  }

  follow(wizard: Wizard): void {
    this.wizard = wizard;
  }

  toWizardSteps(): WizardStep[] {
    return this.available().map((id) => (id === Phone ? this.toPhoneStep() : this.toSessionStep(id as SessionStep)));
  }

  private available(): readonly VerificationStep[] {
    return VerificationHelper.getAvailableSteps(this.userService.isFromUsa());
  }

  private toSessionStep(id: SessionStep): WizardStep {
    // An error while the result is pending keeps the control invalid. The validator reads the
    // signal, so it is right only after take has run it again.
    const control = new FormControl(null, () => (this.of(id).status === VerificationStripeStatus.Processing ? { processing: true } : null));
    this.waiting.set(id, control);
    const { description, title } = sessionStepTexts[id];
    return {
      id,
      category: id,
      title,
      description,
      control,
      isNextHeld: true,
      isCompleted: this.isDone(id),
      // A function is read when needed, whereas isCompleted is a value taken once. That is why the
      // data must be loaded before the steps are made.
      hasFailed: () => this.hasFailed(id),
      nextText: () => (this.isDone(id) ? $localize`Continue` : $localize`Verify step`),
      // A finished step passes at once, without a window. Otherwise verify gives false, even if
      // the attempt went well.
      save: async () => this.isDone(id) || this.verify(id),
    };
  }

  private toPhoneStep(): WizardStep {
    return {
      id: Phone,
      category: Phone,
      title: $localize`Phone verification`,
      description: () => this.phone.description(),
      control: this.phone.form,
      isCompleted: this.isDone(Phone),
      hasFailed: () => this.hasFailed(Phone),
      nextText: () => (this.isDone(Phone) ? undefined : this.phone.nextText()),
      // One button serves several rounds. After the number is sent the step isn't settled yet, so
      // this gives false and the user stays to enter the code. Once a read shows it settled, it
      // gives true.
      save: async () => {
        if (this.isDone(Phone)) return true;
        await this.phone.submit();
        await this.read();
        return this.isDone(Phone);
      },
    };
  }

  private readonly isDone = (step: VerificationStep): boolean => isSettled(step, this.of(step));

  /** For good. */
  private hasFailed(step: VerificationStep): boolean {
    // Settled without being ready, as when is_limited is true and is_ready false.
    return this.isDone(step) && !this.of(step).is_ready;
  }

  /** False: the user stays, to see what comes of it. */
  private async verify(step: SessionStep): Promise<boolean> {
    const { error } = await this.verificationActionService.openStripeIdentityModal(step);
    const code = error?.code as VerificationSessionError | undefined;
    // The code is laid over the present data of the step, so its other fields survive.
    if (isException(step, code)) this.take({ [step]: { ...this.of(step), error_code: code! } });
    // Its result may have come while the window was open, or have been missed.
    else await this.read();
    return false;
  }

  private async read(): Promise<void> {
    // What could not be read is told by the next event.
    const steps = await this.verificationApi.getSteps().catch(() => undefined);
    // A failed request leaves the steps as they were, and callers need no catch.
    if (steps) this.take(steps);
  }

  private take(session: VerificationSession): void {
    // Merged by step, not by field: an entry replaces the whole data of its step, and steps not
    // named stay.
    this.steps.update((steps) => ({ ...steps, ...session }));
    // Has to follow the update, since the validators read the new data.
    for (const step of Object.keys(session) as VerificationStep[]) this.waiting.get(step)?.updateValueAndValidity();
    const active = this.wizard?.current().id as VerificationStep | undefined;
    // Undefined if the session doesn't name the step on screen: news of the address moves nobody
    // off the document.
    const data = active && session[active];
    const isUsedUp = data?.is_limited && data.status === VerificationStripeStatus.RequiresInput;
    if (isUsedUp && active !== Phone) void this.wizard!.submit();
  }
}

/*
 * Holds the phone form and the last answer of the server, which decides whether a number, bills or
 * a code is asked for. Answers go through show, which stores them, restarts the countdown and
 * enables the controls that fit. The texts are computed from the same signal, and submit chooses
 * its request by the same flags.
 */
import { DestroyRef, Injectable, NgZone, computed, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { CaptchaService } from '@app/features/auth/captcha/api/captcha.service';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import type { VerificationPhone } from '../api/verification-phone';
import { VerificationPhoneApi } from '../api/verification.api';

/** How the user shows that a number is theirs: by a code, or by bills where no text message arrives. */
@Injectable()
export class PhoneProof {
  private readonly captchaService = inject(CaptchaService);
  private readonly phoneApi = inject(VerificationPhoneApi);

  /**
   * Validators of disabled controls don't count, so the form can be valid though the other fields
   * are empty.
   */
  readonly form = new FormGroup({
    number: new FormControl(inject(UserService).user().phone ?? '', Validators.required),
    bills: new FormControl<StoredFile[]>([], { nonNullable: true, validators: Validators.required }),
    code: new FormControl('', [Validators.required, Validators.minLength(6)]),
  });

  readonly phone = signal<VerificationPhone | undefined>(undefined);
  readonly isCodeSent = computed(() => !!this.phone()?.is_code_sent);
  /**
   * Compared with false on purpose: while is_mobile is unknown, the number isn't taken for a
   * landline.
   */
  readonly isLandline = computed(() => this.phone()?.is_mobile === false);
  /** Until another code can be had. */
  readonly secondsLeft = signal(0);
  readonly isAllowResendAndCancel = computed(() => !this.secondsLeft());
  /**
   * In milliseconds of the clock, so a late tick doesn't make the countdown drift.
   */
  private until = 0;

  readonly description = computed(() => {
    if (this.isCodeSent()) return $localize`Enter the code that we have sent to ${PhoneMaskPipe.transform(this.phone()!.number!)}:number:.`;
    if (this.isLandline())
      return $localize`This number gets no text messages. Upload photos of its latest bill, with your name and the number.`;
    return $localize`We will send you a code by text message.`;
  });

  readonly nextText = computed(() => {
    // Asked before the landline: once a code is sent, the code is what counts.
    if (this.isCodeSent()) return $localize`Confirm`;
    return this.isLandline() ? $localize`Submit bills` : $localize`Send code`;
  });

  constructor() {
    // Without an answer the number is enabled, and code and bills are disabled.
    this.show(undefined);
    // Outside the zone: each event in it costs a pass over the legacy views.
    const timer = inject(NgZone).runOutsideAngular(() => setInterval(() => this.tick(), 500));
    // An interval would otherwise outlive the page and keep this object in memory.
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
  }

  async load(): Promise<void> {
    this.show(await this.phoneApi.get());
  }

  async submit(): Promise<void> {
    // The raw value includes disabled controls. The number is disabled for a landline, yet has to
    // go along with the bills.
    const { bills, code, number } = this.form.getRawValue();
    if (this.isCodeSent()) {
      // Another one is typed into empty boxes.
      this.form.controls.code.reset('');
      // The code was read before the reset, so it is still sent. If saving fails, the boxes are
      // already empty.
      return this.show(await this.phoneApi.save({ code: code! }));
    }
    // Spreading false adds nothing, so a mobile number goes without the bills key.
    const sent = { number: number!, ...(this.isLandline() && { bills: bills.map(({ id }) => ({ id })) }) };
    const phone = await this.captchaService.send(sent, CaptchaAction.PhoneVerification, (body) => this.phoneApi.send(body));
    if (phone) this.show(phone);
  }

  async resend(): Promise<void> {
    this.show(await this.phoneApi.resend());
  }

  /** For another number. */
  async cancel(): Promise<void> {
    this.show(await this.phoneApi.cancel());
  }

  private show(phone: VerificationPhone | undefined): void {
    const { bills, code, number } = this.form.controls;
    this.phone.set(phone);
    // Given in seconds: 30 puts the end 30,000 ms ahead, and a missing value ends the wait at
    // once.
    this.until = Date.now() + (phone?.resend_in ?? 0) * 1000;
    this.tick();
    // An answer without a number leaves what was typed.
    if (phone?.number) number.setValue(phone.number);
    code.reset('');
    // What isn't asked for holds nobody up.
    number[this.isCodeSent() || this.isLandline() ? 'disable' : 'enable']();
    code[this.isCodeSent() ? 'enable' : 'disable']();
    bills[this.isLandline() ? 'enable' : 'disable']();
  }

  private tick(): void {
    // Rounded up, so 200 ms still show as 1 and zero means that the wait is over. Setting an equal
    // number notifies nobody, so two ticks a second don't redraw twice.
    this.secondsLeft.set(Math.max(0, Math.ceil((this.until - Date.now()) / 1000)));
  }
}

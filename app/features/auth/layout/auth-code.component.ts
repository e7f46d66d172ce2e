import { ChangeDetectionStrategy, Component, ElementRef, afterNextRender, computed, inject, input, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { ControlConfirmCodeComponent } from '@app/ui/forms/choices/control-confirm-code.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { AuthRouterService } from '../auth-router.service';
import { AuthLinkDirective } from './auth-link.directive';
import { LoadingConfirmCodeComponent } from './loading-confirm-code.component';

/** Takes a code, typed or out of the link of an e-mail, and gets a new one where it was sent. Its content is what else one may do. */
@Component({
  selector: 'auth-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthLinkDirective,
    ControlConfirmCodeComponent,
    FormFrameDirective,
    LoadingConfirmCodeComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-code.component.html',
  exportAs: 'authCode',
})
export class AuthCodeComponent {
  /** Under which the API host complains about the code. */
  readonly name = input.required<string>();
  readonly confirm = input.required<(code: string) => Promise<unknown>>();
  /** False when nothing is to be said of it. */
  readonly resend = input<() => Promise<unknown>>();

  private readonly authRouterService = inject(AuthRouterService);
  private readonly frame = viewChild(FormFrameDirective);
  readonly isSending = computed(() => !!this.frame()?.isSending());
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly notifyService = inject(NotifyService);

  protected readonly formGroup = new FormGroup({ code: new FormControl('') });
  /** The check of a code, or the wish for another one. */
  private request!: () => Promise<unknown>;
  protected readonly send = () => this.request();

  constructor() {
    afterNextRender(() => this.followAddress());
  }

  protected confirmCode(code: string): void {
    this.submit(() => this.confirm()(code));
  }

  protected resendCode(): void {
    this.submit(async () => {
      if ((await this.resend()!()) !== false) this.notifyService.success($localize`Confirmation email has been re-sent!`);
    });
  }

  /** What the address asks for is done once: a reload must not repeat it. */
  private followAddress(): void {
    const { name, params } = this.authRouterService.state;
    const { confirmation_code, resend_code } = params;
    if (!confirmation_code && !resend_code) return;
    this.authRouterService.navigate(name, { confirmation_code: null, resend_code: null });
    if (confirmation_code) this.confirmCode(confirmation_code);
    else this.resendCode();
  }

  private submit(request: () => Promise<unknown>): void {
    this.request = request;
    // Whatever comes next is typed into empty boxes, from the first one on.
    this.formGroup.reset();
    this.host.querySelector('input')?.focus();
    void this.frame()!.submit();
  }
}

import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, type OnInit, inject, input, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ControlConfirmCodeComponent } from '@app/ui/forms/choices/control-confirm-code.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { AuthRouterService } from '../auth-router.service';
import { AuthLinkDirective } from './auth-link.directive';
import { LoadingConfirmCodeComponent } from './loading-confirm-code.component';

/** Takes an e-mailed code, typed or out of the e-mail's link, and gets a new one. Its content is what else one may do. */
@Component({
  selector: 'auth-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthLinkDirective, ControlConfirmCodeComponent, LoadingConfirmCodeComponent, ReactiveFormsModule, ValidationFieldDirective],
  templateUrl: './auth-code.component.html',
})
export class AuthCodeComponent implements OnInit {
  /** Under which the API host complains about the code. */
  readonly name = input.required<string>();
  readonly confirm = input.required<(code: string) => Promise<unknown>>();
  readonly resend = input.required<() => Promise<unknown>>();

  private readonly authRouterService = inject(AuthRouterService);
  private readonly notifyService = inject(NotifyService);

  protected readonly code = new FormControl('');
  protected readonly isLoading = signal(false);

  /** What the address asks for is done once: a reload must not repeat it. */
  ngOnInit(): void {
    const { name, params } = this.authRouterService.state;
    const { confirmation_code, resend_code } = params;
    if (!confirmation_code && !resend_code) return;
    this.authRouterService.navigate(name, { confirmation_code: null, resend_code: null });
    if (confirmation_code) void this.confirmCode(confirmation_code);
    else void this.resendCode();
  }

  protected confirmCode(code: string): Promise<void> {
    // A refused code is entered anew, in empty boxes.
    this.code.reset();
    return this.load(() => this.confirm()(code));
  }

  protected resendCode(): Promise<void> {
    return this.load(async () => {
      await this.resend()();
      this.notifyService.success($localize`Confirmation email has been re-sent!`);
    });
  }

  private async load(work: () => Promise<unknown>): Promise<void> {
    this.isLoading.set(true);
    try {
      await work();
    } catch (error) {
      // Why a request has failed stands under the boxes by now, or in a notice.
      if (!(error instanceof HttpErrorResponse)) throw error;
    } finally {
      this.isLoading.set(false);
    }
  }
}

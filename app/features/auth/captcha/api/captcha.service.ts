import { Injectable, Injector, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { errorBody } from '@app/core/http/error-body';
import type { ServerErrors } from '@app/core/http/validation-store';
import { loadScript } from '@app/core/tracking/load-script';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { CaptchaAction } from './captcha-action';
import { CaptchaError } from './captcha-error';

interface CaptchaConfig {
  enabled: boolean;
  /** The public site key. */
  key?: string;
  /** Takes the place of the vendor's own script. */
  sdk_url?: string;
}

declare const grecaptcha: {
  ready(done: () => void): void;
  execute(key: string | undefined, options: { action: CaptchaAction }): PromiseLike<string>;
};

const RESPONSE = 'g-recaptcha-response';

/**
 * Adds to a request the proof that no robot sends it, where the configuration asks for that. Nobody solves a puzzle: the API host
 * judges by the token alone. Protected forms call `send`.
 */
@Injectable({ providedIn: 'root' })
export class CaptchaService {
  private readonly injector = inject(Injector);
  private readonly notifyService = inject(NotifyService);
  private readonly config: CaptchaConfig | undefined = inject(AppConfigService).recaptcha;

  readonly isEnabled = !!this.config?.enabled;

  constructor() {
    // It judges better the longer it has seen the visitor. A failure shows with the first request.
    if (this.isEnabled) this.load().catch(() => undefined);
  }

  /** Gives nothing when the proof is missing or was refused: the visitor knows it by then. Other failures are for the form. */
  async send<Payload extends object, Answer>(
    payload: Payload,
    action: CaptchaAction,
    request: (body: Payload) => Promise<Answer>,
  ): Promise<Answer | undefined> {
    try {
      return await request(this.isEnabled ? await this.withCaptcha(payload, action) : payload);
    } catch (error) {
      if (this.isShowError(errorBody(error).errors)) void this.showDeniedModal();
      else if (error instanceof CaptchaError) this.notifyService.error(error.message);
      else throw error;
      return undefined;
    }
  }

  async withCaptcha<Payload extends object>(payload: Payload, action: CaptchaAction): Promise<Payload> {
    try {
      return { ...payload, 'g-recaptcha-event': action, [RESPONSE]: await this.execute(action) };
    } catch (error) {
      throw error instanceof Error ? new CaptchaError(error) : error;
    }
  }

  /** Whether the API host has refused the token. */
  isShowError(errors: ServerErrors | null | undefined): boolean {
    return this.isEnabled && !!errors?.[RESPONSE]?.length;
  }

  async showDeniedModal(): Promise<void> {
    const [{ CaptchaDeniedModalComponent }, { ModalService }] = await Promise.all([
      import('../captcha-denied-modal.component'),
      import('@app/ui/modal/modal.service'),
    ]);
    this.injector.get(ModalService).open(CaptchaDeniedModalComponent);
  }

  /** A fresh token: each is good for one request. */
  async execute(action: CaptchaAction): Promise<string> {
    await this.load();
    await new Promise<void>((resolve) => grecaptcha.ready(resolve));
    return grecaptcha.execute(this.config?.key, { action });
  }

  private load(): Promise<void> {
    const { key = '', sdk_url = 'https://www.google.com/recaptcha/api.js' } = this.config ?? {};
    return loadScript(`${sdk_url}?render=${encodeURIComponent(key)}`);
  }
}

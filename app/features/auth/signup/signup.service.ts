/*
 * Sends the details of a new account to the host and signs its user in. What the entry link
 * brought and the browser's time zone are added to the form, the captcha service passes the whole
 * on to the API, and the answer goes through AuthService. The sign-up event comes last.
 */
import { Injectable, inject } from '@angular/core';
import { AuthApi } from '@app/core/auth/auth.api';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { withoutBar } from '@app/core/http/request-context';
import { zoneOfBrowser } from '@app/ui/forms/autocomplete/time-zone.options';
import { AuthEventService } from '../api/auth-event.service';
import { AuthService } from '../auth.service';
import { CaptchaAction } from '../captcha/api/captcha-action';
import { CaptchaService } from '../captcha/api/captcha.service';

/** Opens an account, whichever form has asked for the details. */
@Injectable({ providedIn: 'root' })
export class SignupService {
  private readonly authApi = inject(AuthApi);
  private readonly authEventService = inject(AuthEventService);
  private readonly authService = inject(AuthService);
  private readonly captchaService = inject(CaptchaService);
  private readonly entryParamsService = inject(EntryParamsService);

  async signup(form: object): Promise<void> {
    const { affiliate_token, application_invitation, apply_listing_id, invite_token } = await this.entryParamsService.getEntryParams();
    const told = { affiliate_token, application_invitation, apply_listing_id, invite_token, time_zone: zoneOfBrowser() };
    // The form is spread last, so a field of the same name in it wins over what the link said.
    const payload = { ...told, ...form };
    const answer = await this.captchaService.send(payload, CaptchaAction.SignUp, (body) => this.authApi.signup(body, withoutBar()));
    // Without an answer nobody is signed in, and without a user no event is sent. A request that
    // fails throws before either.
    const user = answer && (await this.authService.onAuthResp(answer, payload));
    if (user) this.authEventService.signup(user.id);
  }
}

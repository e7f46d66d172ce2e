/*
 * Wraps the verification endpoints in promises: each method makes one request through ApiService
 * and resolves with its first value, or rejects when the request fails. The paths are kept apart
 * in two config classes, the phone paths being built from the general one. Neither service keeps
 * state, so a caller has to hold on to what it gets back.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground, withoutBar } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { SessionStep, VerificationSteps } from './verification-step';
import type { VerificationPhone } from './verification-phone';

export class VerificationApiConfig {
  static readonly TYPE = 'verification';
  static readonly INDEX = '/verification';
  static readonly PHONE = '/verification/phone';
  static readonly SESSIONS = '/verification/sessions';
  static readonly CREDIT_CARD = '/verification/credit_card';
  static readonly STEPS = '/verification/steps';
}

export class VerificationPhoneApiConfig {
  static readonly INDEX = VerificationApiConfig.PHONE;
  /**
   * Static fields are set from top to bottom, so INDEX has to stand above the paths built from it.
   * This one becomes '/verification/phone/send'.
   */
  static readonly SEND = `${VerificationPhoneApiConfig.INDEX}/send`;
  static readonly RESEND = `${VerificationPhoneApiConfig.INDEX}/resend`;
  static readonly CANCEL = `${VerificationPhoneApiConfig.INDEX}/cancel`;
}

@Injectable({ providedIn: 'root' })
export class VerificationApi {
  private readonly apiService = inject(ApiService);

  /** Hands all of it in. */
  create(): Promise<unknown> {
    return firstValueFrom(this.apiService.post(VerificationApiConfig.INDEX));
  }

  /**
   * The result is partial: a step may have no key at all, so read it as possibly undefined, as
   * isSettled() does.
   */
  getSteps(): Promise<VerificationSteps> {
    return firstValueFrom(this.apiService.get(VerificationApiConfig.STEPS, { context: inBackground() }));
  }

  /**
   * Phone and CreditCard are shut out by the type, as they aren't done in a provider's window.
   */
  createSession(body: { type: SessionStep }): Promise<{ client_secret: string }> {
    return firstValueFrom(this.apiService.post(VerificationApiConfig.SESSIONS, body));
  }
}

/** What the phone step says to the host. */
@Injectable({ providedIn: 'root' })
export class VerificationPhoneApi {
  private readonly apiService = inject(ApiService);

  get(): Promise<VerificationPhone> {
    return firstValueFrom(this.apiService.get(VerificationPhoneApiConfig.INDEX));
  }

  /**
   * Shares its path with get(), and only the HTTP verb tells them apart.
   */
  save(body: { code: string }): Promise<VerificationPhone> {
    return firstValueFrom(this.apiService.post(VerificationPhoneApiConfig.INDEX, body, { context: withoutBar() }));
  }

  /** Asks for a code, or hands in what proves a number that gets none. */
  send(body: { number: string; bills?: { id: number | string }[] }): Promise<VerificationPhone> {
    return firstValueFrom(this.apiService.post(VerificationPhoneApiConfig.SEND, body));
  }

  /**
   * Passes no number, so the host has to know it from an earlier send().
   */
  resend(): Promise<VerificationPhone> {
    return firstValueFrom(this.apiService.post(VerificationPhoneApiConfig.RESEND, {}));
  }

  cancel(): Promise<VerificationPhone> {
    return firstValueFrom(this.apiService.post(VerificationPhoneApiConfig.CANCEL, {}));
  }
}

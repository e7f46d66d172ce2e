import { Injectable } from '@angular/core';
import type { RawParams } from '@uirouter/core';

/** The sign-up form as it was left, for whoever comes back to correct something. Passwords are typed anew. */
@Injectable({ providedIn: 'root' })
export class SignupDraftService {
  /** With which the form was opened. */
  private params: RawParams = {};
  private values: { email?: string | null } = {};

  keep(params: RawParams, { password: _secret, password_confirmation: _same, ...values }: Record<string, unknown>): void {
    this.params = params;
    this.values = values;
  }

  /** Nothing for another address or role: those belong to another account, and perhaps to another person. */
  restore({ email, role, mode }: RawParams): object {
    const { params } = this;
    return email === params['email'] && role === params['role'] && mode === params['mode'] ? this.values : {};
  }

  /** Leads back to the form in which this address was entered. */
  paramsOf(email: string): RawParams | undefined {
    return this.values.email?.toLowerCase() === email.toLowerCase() ? this.params : undefined;
  }
}

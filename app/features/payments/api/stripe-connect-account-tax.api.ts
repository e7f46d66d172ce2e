/*
 * Records what an account holder has settled about taxes and finds the tax form made for them.
 * Both settings go through one private method, which puts them as a JSON:API resource to the
 * account's tax settings, while the form is looked up with a plain GET. The class keeps no answers
 * between calls.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import { firstValueFrom } from 'rxjs';
import { StripeConnectAccountApiConfig } from './stripe-connect-account.api';

/** Of which the provider has made forms. */
const REPORTING_YEAR = 2023;

export class StripeConnectAccountTaxApiConfig {
  static readonly TYPE = 'user_payment_tax';
  static readonly SETTINGS = (id: string) => `${StripeConnectAccountApiConfig.ITEM(id)}/tax_settings`;
  static readonly TAX_FORM = (id: string) => `${StripeConnectAccountApiConfig.ITEM(id)}/tax_forms`;
  /**
   * For account "a1" and form "f1" this gives
   * "/payments/stripe_connect/account/a1/tax_forms/f1/download".
   */
  static readonly TAX_FORM_FILE = (id: string, formId: string) => `${this.TAX_FORM(id)}/${formId}/download`;
}

const Config = StripeConnectAccountTaxApiConfig;

@Injectable({ providedIn: 'root' })
export class StripeConnectAccountTaxApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  /** The holder has looked through it. */
  info(accountId: string, context?: HttpContext): Promise<void> {
    return this.set(accountId, { tax_info_confirmed: true }, context);
  }

  eDelivery(accountId: string, paperless_consented: boolean, context?: HttpContext): Promise<void> {
    return this.set(accountId, { paperless_consented }, context);
  }

  async getTaxForm(accountId: string): Promise<{ id: string } | undefined> {
    const params = { type: 'us_1099_k', reporting_year: REPORTING_YEAR };
    const { list } = await firstValueFrom(this.apiService.get<{ list: { id: string }[] }>(Config.TAX_FORM(accountId), { params }));
    // An empty list gives undefined, so callers must reckon with there being no form yet. Of
    // several forms, the first in the host's order is taken.
    return list[0];
  }

  /**
   * Sends just the attribute that its caller names, and drops the answer: callers learn only that
   * it succeeded, or get the rejection.
   */
  private async set(accountId: string, attributes: object, context?: HttpContext): Promise<void> {
    await firstValueFrom(this.jsonApiService.put(Config.SETTINGS(accountId), Config.TYPE, attributes, { context }));
  }
}

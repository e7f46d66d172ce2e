/*
 * Sends the requests of the tax forms: reading and changing recipients, checking what was entered,
 * generating the files and storing emails. Each method turns the observable of the HTTP service
 * into a promise, which subscribes at once and so starts the request. A failed request rejects
 * that promise; nothing is caught here, so callers have to handle it.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { TaxFormData, TaxFormFile, TaxFormRecipient, TaxFormSender, TaxFormTab } from './tax-form';

/**
 * Static fields are set from top to bottom, and this is the class in them, so MAIN must stay above
 * the paths built on it.
 */
export class TaxFormApiConfig {
  static readonly MAIN = '/landlord/tax_forms';
  static readonly RECIPIENTS = `${this.MAIN}/recipients`;
  /**
   * Called with 7, it gives "/landlord/tax_forms/recipients/7".
   */
  static readonly RECIPIENT = (id: number) => `${this.RECIPIENTS}/${id}`;
  static readonly VALIDATE = `${this.MAIN}/validate`;
  static readonly EMAILS = `${this.MAIN}/emails`;
  static readonly GENERATE = `${this.MAIN}/generate`;
}

/**
 * The tab decides what goes along with the recipients: the sender for Recipients, the recipient
 * type and the year for AmountsVerified. Checking the tab narrows the type accordingly.
 */
export type TaxFormValidation = { recipients: readonly TaxFormRecipient[] } & (
  { tab: TaxFormTab.Recipients; sender: TaxFormSender } | ({ tab: TaxFormTab.AmountsVerified } & TaxFormData)
);

/** What was changed of a recipient, who is named by the id. */
type ChangedRecipient = Pick<TaxFormRecipient, 'id'> & object;

@Injectable({ providedIn: 'root' })
export class TaxFormApi {
  private readonly apiService = inject(ApiService);

  getRecipients(params: TaxFormData): Promise<{ recipients: TaxFormRecipient[] }> {
    return firstValueFrom(this.apiService.get<{ recipients: TaxFormRecipient[] }>(TaxFormApiConfig.RECIPIENTS, { params }));
  }

  /** Number and address stay with the contact. */
  updateRecipient(recipient: ChangedRecipient): Promise<Omit<TaxFormRecipient, 'amount'>> {
    // The id is used for the path and also stays in the body, next to the changed fields.
    return firstValueFrom(this.apiService.put<Omit<TaxFormRecipient, 'amount'>>(TaxFormApiConfig.RECIPIENT(recipient.id), recipient));
  }

  /**
   * The answer is typed as unknown: what counts for a caller is whether the promise resolves or
   * rejects.
   */
  validate(body: TaxFormValidation): Promise<unknown> {
    return firstValueFrom(this.apiService.post(TaxFormApiConfig.VALIDATE, body));
  }

  generate(body: TaxFormData & { sender: TaxFormSender; recipients: readonly TaxFormRecipient[] }): Promise<{ files: TaxFormFile[] }> {
    return firstValueFrom(this.apiService.post<{ files: TaxFormFile[] }>(TaxFormApiConfig.GENERATE, body));
  }

  emailUpdate(body: Pick<TaxFormData, 'recipient_type'> & { recipients: readonly TaxFormRecipient[] }): Promise<unknown> {
    return firstValueFrom(this.apiService.post(TaxFormApiConfig.EMAILS, body));
  }
}

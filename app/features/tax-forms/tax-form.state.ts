import { Injectable, type OnDestroy, inject, signal } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import type { TaxFormData, TaxFormRecipient, TaxFormSender } from './api/tax-form';
import { TaxFormConfig } from './api/tax-form-config';

const { LOCAL_STORAGE_KEY } = TaxFormConfig;

/**
 * What the steps of the wizard share. It ends with the wizard's page, also at a sign-out, and stands in no store that developer tools
 * could show: taxpayer numbers are in it. Type and year alone outlive a reload.
 */
@Injectable()
export class TaxFormState implements OnDestroy {
  private readonly storage = inject(LocalStorageService);

  readonly formData = signal<TaxFormData | undefined>(undefined);
  readonly sender = signal<TaxFormSender | undefined>(undefined);
  readonly recipients = signal<readonly TaxFormRecipient[]>([]);

  async initRecipientsData(): Promise<void> {
    this.empty((await this.storage.get<TaxFormData>(LOCAL_STORAGE_KEY).catch(() => undefined)) ?? undefined);
  }

  setFormData(formData: TaxFormData): void {
    this.formData.set(formData);
    void this.storage.set(LOCAL_STORAGE_KEY, formData).catch(() => undefined);
  }

  setSender(sender: TaxFormSender): void {
    this.sender.set(sender);
  }

  setRecipients(recipients: readonly TaxFormRecipient[]): void {
    this.recipients.set(recipients);
  }

  clear(): void {
    this.empty();
    void this.storage.remove(LOCAL_STORAGE_KEY).catch(() => undefined);
  }

  ngOnDestroy(): void {
    this.clear();
  }

  private empty(formData?: TaxFormData): void {
    this.formData.set(formData);
    this.sender.set(undefined);
    this.recipients.set([]);
  }
}

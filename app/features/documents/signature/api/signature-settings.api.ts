/*
 * Reads and stores the landlord's signature and confirms the terms for it. Each method turns the
 * first answer of an API call into a promise, so the request starts with the call itself and a
 * failed one rejects.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { SignatureValue, StoredSignature } from '../../template/api/signature';

export class SignatureSettingsApiConfig {
  static readonly SIGNATURE = '/landlord/settings/signature';
  static readonly SIGNATURE_TERM = '/landlord/settings/signature/term';
}

/** The landlord's own signature. */
@Injectable({ providedIn: 'root' })
export class SignatureSettingsApi {
  private readonly apiService = inject(ApiService);

  /** Nothing until the landlord has signed for the first time. */
  async getSignature(): Promise<StoredSignature | undefined> {
    const stored = await firstValueFrom(this.apiService.get<StoredSignature | Record<string, never>>(SignatureSettingsApiConfig.SIGNATURE));
    // Before the first signature the answer is an empty object, which is truthy. Testing its
    // `signature` field turns that object into undefined.
    return stored.signature && (stored as StoredSignature);
  }

  createSignature(signature: SignatureValue): Promise<StoredSignature> {
    return firstValueFrom(this.apiService.post<StoredSignature>(SignatureSettingsApiConfig.SIGNATURE, signature));
  }

  /**
   * The answer is dropped: callers learn only that the request has succeeded.
   */
  async confirmTerm(): Promise<void> {
    await firstValueFrom(this.apiService.post(SignatureSettingsApiConfig.SIGNATURE_TERM));
  }
}

import { Injectable, type Provider, type Type, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { SignatureValue, StoredSignature } from '../../template/api/signature';

/** Where the people of one role store their signature. */
@Injectable()
export abstract class AgreementApiConfig {
  abstract readonly SIGNATURE: string;
}

@Injectable()
export class TenantAgreementApiConfig extends AgreementApiConfig {
  override readonly SIGNATURE = '/tenant/settings/signature';
}

/** Stores the signature that somebody gives for agreements. Each area says whose: `provideAgreementSignature(TenantAgreementApiConfig)`. */
@Injectable()
export class AgreementSignatureService {
  private readonly apiService = inject(ApiService);
  private readonly config = inject(AgreementApiConfig);

  sign(body: SignatureValue): Promise<StoredSignature> {
    return firstValueFrom(this.apiService.post<StoredSignature>(this.config.SIGNATURE, body));
  }
}

export const provideAgreementSignature = (config: Type<AgreementApiConfig>): Provider[] => [
  { provide: AgreementApiConfig, useClass: config },
  AgreementSignatureService,
];

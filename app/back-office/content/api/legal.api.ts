/*
 * Reads and saves the legal texts, with one service for each page. The abstract base makes both
 * requests against a path that ends in the page key its subclass fixes. The map at the end lets a
 * caller that holds just a key find the class to inject.
 */
import { Injectable, type Type, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom, map } from 'rxjs';

export type LegalPage = 'fair_housing' | 'privacy_policy' | 'terms';

/** Of the chosen organization. Only its text is changed. */
export interface LegalText {
  text1: string;
  updated_at: string;
}

export abstract class LegalApi {
  private readonly apiService = inject(ApiService);
  protected abstract readonly page: LegalPage;

  getItem(): Observable<LegalText> {
    return this.apiService.get<{ item: LegalText }>(this.path).pipe(map(({ item }) => item));
  }

  async update(record: LegalText): Promise<LegalText> {
    const { item } = await firstValueFrom(this.apiService.put<{ item: LegalText }>(this.path, record));
    return item;
  }

  /**
   * A getter, because the subclass sets page after the base's own fields are initialized; a field
   * here would end in "/undefined".
   */
  private get path(): string {
    return `/admin/legal/${this.page}`;
  }
}

@Injectable({ providedIn: 'root' })
export class TermsAndConditioningApi extends LegalApi {
  protected readonly page = 'terms';
}

@Injectable({ providedIn: 'root' })
export class PrivacyPolicyApi extends LegalApi {
  protected readonly page = 'privacy_policy';
}

@Injectable({ providedIn: 'root' })
export class FairHousingApi extends LegalApi {
  protected readonly page = 'fair_housing';
}

export const legalApis: Record<LegalPage, Type<LegalApi>> = {
  terms: TermsAndConditioningApi,
  privacy_policy: PrivacyPolicyApi,
  fair_housing: FairHousingApi,
};

/*
 * Sends the applicant's data for a screening request, in parts to be checked and whole to be
 * submitted, and exchanges the questions and answers that show who the applicant is. Both services
 * take their paths from `ScreeningRenterApiConfig` and turn observables into promises, so a failed
 * call rejects.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import { firstValueFrom, map } from 'rxjs';
import type { ScreeningRequest } from './screening-request';
import type { ScreeningApplicant, ScreeningVerification, VerificationResult } from './screening-request-body';

type Id = number | string;

export class ScreeningRenterApiConfig {
  static readonly VALIDATE = (id: Id) => `/screenings/${id}/validate`;
  static readonly SUBMIT = (id: Id) => `/screenings/${id}/submit`;
  /**
   * One path for three calls of `ScreeningVerificationApi`: POST creates, GET reads and PUT
   * answers.
   */
  static readonly VERIFICATION = (id: Id) => `/screenings/${id}/verification`;
}

/** The applicant's part of a request. */
@Injectable({ providedIn: 'root' })
export class ScreeningRenterApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  /** What a step has gathered. Refused with the errors by field. */
  async validate(id: Id, applicant: Partial<ScreeningApplicant>): Promise<void> {
    // The body of the answer is dropped: that the promise resolves is the whole result.
    await firstValueFrom(this.apiService.post(ScreeningRenterApiConfig.VALIDATE(id), { applicant }));
  }

  /**
   * Takes the whole applicant, unlike `validate`, and hands on the request out of `data`, without
   * its envelope.
   */
  submit(id: Id, applicant: ScreeningApplicant, is_terms_accepted: boolean): Promise<ScreeningRequest> {
    const body = { applicant, is_terms_accepted };
    return firstValueFrom(
      this.jsonApiService.put<ScreeningRequest>(ScreeningRenterApiConfig.SUBMIT(id), '', body).pipe(map(({ data }) => data)),
    );
  }
}

/** Questions by which the bureau makes sure who it is. */
@Injectable({ providedIn: 'root' })
export class ScreeningVerificationApi {
  private readonly apiService = inject(ApiService);

  /** Goes on with those that are open, or asks for new ones. */
  create(id: Id): Promise<ScreeningVerification> {
    return firstValueFrom(this.apiService.post<ScreeningVerification>(ScreeningRenterApiConfig.VERIFICATION(id)));
  }

  get(id: Id): Promise<ScreeningVerification> {
    return firstValueFrom(this.apiService.get<ScreeningVerification>(ScreeningRenterApiConfig.VERIFICATION(id)));
  }

  /**
   * An answer is sent as the key of the choice made; `result` is taken out of its wrapper for the
   * caller.
   */
  async submit(id: Id, answers: readonly { choice_key: string }[]): Promise<VerificationResult> {
    const path = ScreeningRenterApiConfig.VERIFICATION(id);
    return (await firstValueFrom(this.apiService.put<{ result: VerificationResult }>(path, { answers }))).result;
  }
}

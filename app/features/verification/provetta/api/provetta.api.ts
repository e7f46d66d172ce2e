/*
 * Reads and writes the service pro's own programme record. Reading goes through JsonApiService,
 * which yields a model with the included parts, and writing through ApiService. A part's name
 * selects its path, so add() and update() reach the same path and differ by verb, POST for the
 * first time and PATCH afterwards.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Model } from '@app/core/http/api-record';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService } from '@app/core/http/json-api.service';
import { firstValueFrom } from 'rxjs';
import type { ProvettaOwnRecord } from './provetta';
import type { ProvettaStatus } from './provetta-status';

export class ProfessionalProvettaApiConfig {
  static readonly ENDPOINT = '/professional/provetta';
  static readonly CREATE = ProfessionalProvettaApiConfig.ENDPOINT;
  static readonly APPLICANT = `${ProfessionalProvettaApiConfig.ENDPOINT}/applicant`;
  static readonly INSURANCE = `${ProfessionalProvettaApiConfig.ENDPOINT}/insurance`;
  static readonly LICENSE = `${ProfessionalProvettaApiConfig.ENDPOINT}/licenses`;
  /**
   * Built in two stages, so LICENSE has to be set first: the result is
   * '/professional/provetta/licenses/resume'.
   */
  static readonly LICENSE_RESUME = `${ProfessionalProvettaApiConfig.LICENSE}/resume`;
}

/**
 * Each name has to be a static field of ProfessionalProvettaApiConfig, since add() and update()
 * index that class with it. A further part needs its path there first.
 */
export type ProvettaPart = 'APPLICANT' | 'INSURANCE' | 'LICENSE';

@Injectable({ providedIn: 'root' })
export class ProvettaApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  /** An empty one for whoever has never begun. */
  async getItems(params: Partial<JsonApiQuery<ProvettaOwnRecord>>): Promise<Partial<Model<ProvettaOwnRecord, number>>> {
    const { data } = await firstValueFrom(
      this.jsonApiService.get<Model<ProvettaOwnRecord, number> | null>(ProfessionalProvettaApiConfig.ENDPOINT, { params }),
    );
    // Lets the caller take the status and the parts out without a null check; they are then
    // undefined.
    return data ?? {};
  }

  /**
   * The type admits two answers to the offer: begin, or skip. Other statuses can't be set from
   * here.
   */
  create(body: { status: ProvettaStatus.InProgress | ProvettaStatus.Skipped }): Promise<unknown> {
    return firstValueFrom(this.apiService.post(ProfessionalProvettaApiConfig.CREATE, body));
  }

  /** A step of the wizard, for the first time. */
  add(part: ProvettaPart, body: object): Promise<unknown> {
    return firstValueFrom(this.apiService.post(ProfessionalProvettaApiConfig[part], body));
  }

  /** What has changed of it. */
  update(part: ProvettaPart, changes: object): Promise<unknown> {
    return firstValueFrom(this.apiService.patch(ProfessionalProvettaApiConfig[part], changes));
  }

  /**
   * Refers to the file by its id, so the upload has to be done before this call.
   */
  resumeLicense(body: { expire_date: string; file: { id: number | string } }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(ProfessionalProvettaApiConfig.LICENSE_RESUME, body));
  }
}

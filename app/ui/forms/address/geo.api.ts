import { Injectable, inject } from '@angular/core';
import { type ApiOptions, ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

export class GeoApiConfig {
  static readonly GEO_AUTOCOMPLETE = '/geocode/autocomplete';
  static readonly GEO_PLACE = '/geocode/place';
}

export interface GeoSuggestion {
  place_id: string;
  /** Markup: what matches the typed text is bold. */
  name: string;
}

export interface GeoPlace {
  street_number: string;
  street_name: string;
  locality: string;
  county: string;
  state_code: string;
  postal_code: string;
  country_code: string;
  formatted_address: string;
  viewport: { west: number; south: number; east: number; north: number };
}

/** Finds addresses by what is typed, and by where the device is. */
@Injectable({ providedIn: 'root' })
export class GeoApi {
  private readonly apiService = inject(ApiService);

  autocomplete(options: ApiOptions): Promise<GeoSuggestion[]> {
    return firstValueFrom(this.apiService.get<GeoSuggestion[]>(GeoApiConfig.GEO_AUTOCOMPLETE, options));
  }

  /** Empty when nothing is known there. */
  getPlace(options: ApiOptions): Promise<Partial<GeoPlace>> {
    return firstValueFrom(this.apiService.get<Partial<GeoPlace>>(GeoApiConfig.GEO_PLACE, options));
  }
}

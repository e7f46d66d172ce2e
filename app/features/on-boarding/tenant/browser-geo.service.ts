import { Injectable, inject } from '@angular/core';
import { GeoApi, type GeoPlace } from '@app/ui/forms/address/geo.api';
import type { NotifyRef } from '@app/ui/notify/notify-ref';
import { NotifyService } from '@app/ui/notify/notify.service';

/** Where the device is, as an address. */
@Injectable({ providedIn: 'root' })
export class BrowserGeoService {
  private readonly geoApi = inject(GeoApi);
  private readonly notifyService = inject(NotifyService);
  private sessiontoken = crypto.randomUUID();
  private warning?: NotifyRef;

  /** Nothing when no address is known there. Rejects with the device's error when the position can't be had. */
  async getAddress() {
    const position = await getPosition();
    this.warning?.close();
    const place = await this.getPlace(position);
    return Object.keys(place ?? {}).length ? this.formatGeoAddress(place) : null;
  }

  notifyWarning({ code }: Pick<GeolocationPositionError, 'code'>): void {
    const brand = window.company.title;
    const texts: Record<number, string> = {
      1: $localize`You denied access to browser geolocation for ${brand}:brand:`,
      2: $localize`Location information is unavailable`,
      3: $localize`The request to get location timed out`,
    };
    // One that is still on screen stays the same.
    this.warning = this.notifyService.warning(texts[code] ?? $localize`Ooops! Something went wrong.`) ?? this.warning;
  }

  async getPlace({ coords: { latitude, longitude } }: Pick<GeolocationPosition, 'coords'>): Promise<Partial<GeoPlace>> {
    const { sessiontoken } = this;
    this.sessiontoken = crypto.randomUUID();
    return this.geoApi.getPlace({ params: { sessiontoken, latitude, longitude } });
  }

  formatGeoAddress({ viewport, ...place }: Partial<GeoPlace>) {
    return {
      street_address: [place.street_number, place.street_name].filter(Boolean).join(' '),
      viewport_coordinates: viewport ? [viewport.west, viewport.south, viewport.east, viewport.north] : null,
      county: place.county,
      formatted_address: place.formatted_address,
      city: place.locality,
      country: place.country_code,
      state: place.state_code,
      zip: place.postal_code,
    };
  }
}

/** On iOS the app has the user's leave, and its pages have none. */
function getPosition(): Promise<Pick<GeolocationPosition, 'coords'>> {
  const { mobile } = window;
  if (mobile?.device.isIOS()) return mobile.geolocation.getCurrentPosition();
  return new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject));
}

/*
 * Sends the phone's details and its push token to two endpoints of the API host, as background
 * requests. Both methods wait for the answer and reject when the request fails, so the caller
 * decides what a failure means.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import type { MobileDevice } from '@app/core/mobile/mobile-bridge';
import { firstValueFrom } from 'rxjs';

export class NativeApiConfig {
  static readonly DEVICES = '/devices';
  static readonly PUSH = '/devices/push';
}

interface PushRegistration {
  token: string;
  uuid: string;
  project: 'ks_hybrid_app';
}

/** Tells the API host how the phone can be reached. */
@Injectable({ providedIn: 'root' })
export class NativeApi {
  private readonly apiService = inject(ApiService);

  async init(device: MobileDevice): Promise<void> {
    // The spread sends a plain copy of the device's own properties; getters of its class would be
    // left out.
    await firstValueFrom(this.apiService.post(NativeApiConfig.DEVICES, { ...device }, { context: inBackground() }));
  }

  async requestPush(registration: PushRegistration): Promise<void> {
    await firstValueFrom(this.apiService.post(NativeApiConfig.PUSH, registration, { context: inBackground() }));
  }
}

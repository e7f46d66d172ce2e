import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '../storage/local-storage.service';

/** The lasting id of this browser or phone, which every renewal of a sign-in names. */
@Injectable({ providedIn: 'root' })
export class FingerprintService {
  private readonly storage = inject(LocalStorageService);

  async getFingerprint(): Promise<string> {
    const stored = await this.storage.get<string>('fingerprint');
    if (stored) return stored;
    const fingerprint = window.mobile?.device.uuid || window.deviceUUID || crypto.randomUUID();
    await this.storage.set('fingerprint', fingerprint);
    return fingerprint;
  }

  async withFingerprint<Data extends object>(data: Data): Promise<Data & { fingerprint: string }> {
    return { ...data, fingerprint: await this.getFingerprint() };
  }
}

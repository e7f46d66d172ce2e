/*
 * Turns the account's two-factor requests into promises and keeps no state of its own. A get
 * answers with the key for the phone, a post to the same path sends what was entered and answers
 * with the backup codes as a file, and a put on the second path answers with another such file.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

/** A key for the phone. It counts from its first code on. */
export interface TwoFactorKey {
  secret: string;
  otpauth_url: string;
}

export interface BackupCodes {
  backup_codes_file: { file_url: string };
}

@Injectable({ providedIn: 'root' })
export class TwoFactorApi {
  static readonly ENDPOINT = '/common/two_factor';
  static readonly BACKUP_CODES = '/common/two_factor/backup_codes';

  private readonly apiService = inject(ApiService);

  enable(): Promise<TwoFactorKey> {
    // `firstValueFrom` settles with the first answer, and rejects if the request fails or ends
    // without one.
    return firstValueFrom(this.apiService.get<TwoFactorKey>(TwoFactorApi.ENDPOINT));
  }

  verify(body: object): Promise<BackupCodes> {
    return firstValueFrom(this.apiService.post<BackupCodes>(TwoFactorApi.ENDPOINT, body));
  }

  disable(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(TwoFactorApi.ENDPOINT));
  }

  /** Those before them open nothing any more. */
  confirmNewCodes(): Promise<BackupCodes> {
    return firstValueFrom(this.apiService.put<BackupCodes>(TwoFactorApi.BACKUP_CODES));
  }
}

import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';

const KEY = 'nestora_data';

/** What a tenant looks for, as this browser knows it. */
@Injectable({ providedIn: 'root' })
export class NestoraStorageService {
  private readonly storage = inject(LocalStorageService);

  async merge(changes: object): Promise<void> {
    await this.storage.set(KEY, { ...(await this.storage.get<object>(KEY)), ...changes });
  }
}

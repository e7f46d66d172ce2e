import { Injectable } from '@angular/core';

/** How the storage services write values. Provide another class under this one to change it for all of them. */
@Injectable({ providedIn: 'root', useFactory: () => new JsonStorageSerializer() })
export abstract class StorageSerializer {
  abstract serialize(value: unknown): string;
  abstract deserialize<Value>(text: string | null): Value | null;
}

export class JsonStorageSerializer extends StorageSerializer {
  serialize(value: unknown): string {
    return JSON.stringify(value ?? null);
  }

  /** Text that isn't JSON was not written by this application's services: it comes back as it stands. */
  deserialize<Value>(text: string | null): Value | null {
    if (text === null) return null;
    try {
      return JSON.parse(text) as Value;
    } catch {
      return text as Value;
    }
  }
}

import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class FileExtensionService {
  /** In lower case; nothing for a name without one. */
  getFileNameExtension(name: string | null | undefined): string | undefined {
    return name?.match(/[^.]\.([^.]+)$/)?.[1]?.toLowerCase();
  }
}

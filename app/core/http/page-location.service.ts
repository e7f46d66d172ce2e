import { Injectable } from '@angular/core';

/** Leaves the page for a whole new one. */
@Injectable({ providedIn: 'root' })
export class PageLocationService {
  assign(address: string): void {
    location.assign(address);
  }

  reload(): void {
    location.reload();
  }
}

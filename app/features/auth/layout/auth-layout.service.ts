import { Injectable, signal } from '@angular/core';

/** For screens that need more room than the others: "full" gives them the whole width. */
@Injectable({ providedIn: 'root' })
export class AuthLayoutService {
  readonly contentClass = signal('');

  addContentClass(name: string): void {
    this.contentClass.set(name);
  }

  clearContentClass(): void {
    this.contentClass.set('');
  }
}

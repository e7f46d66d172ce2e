import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** Texts by the server's field path. */
export type ServerErrors = Record<string, string[]>;

/** The field errors of the last failed request: of a form where its frame provides it, else of the whole page. */
@Injectable({ providedIn: 'root' })
export class ValidationStore {
  private readonly errors = new BehaviorSubject<ServerErrors>({});
  readonly errors$ = this.errors.asObservable();

  set(errors: ServerErrors): void {
    this.errors.next(errors);
  }

  clear(key: string): void {
    const { [key]: _cleared, ...rest } = this.errors.value;
    this.errors.next(rest);
  }

  clearAll(): void {
    this.errors.next({});
  }
}

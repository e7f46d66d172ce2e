import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** Texts by the server's field path. */
export type ServerErrors = Record<string, string[]>;

/** The field errors of the last failed request, for the form fields that carry those names. */
@Injectable({ providedIn: 'root' })
export class ValidationStore {
  private readonly errors = new BehaviorSubject<ServerErrors>({});
  private readonly fieldErrors = new BehaviorSubject<ServerErrors>({});

  readonly errors$ = this.errors.asObservable();
  /** Those of the last failed write: a form keeps them while some list fails to load. */
  readonly fieldErrors$ = this.fieldErrors.asObservable();

  /** Errors of a read concern list filters, those of a write the fields of a form. */
  method?: string;

  set(errors: ServerErrors, method?: string): void {
    this.method = method;
    this.errors.next(errors);
    if (method !== 'GET') {
      this.fieldErrors.next(errors);
    }
  }

  clear(key: string): void {
    for (const errors of [this.errors, this.fieldErrors]) {
      const { [key]: _cleared, ...rest } = errors.value;
      errors.next(rest);
    }
  }

  clearAll(): void {
    this.errors.next({});
    this.fieldErrors.next({});
  }
}

import { InjectionToken } from '@angular/core';

/** A field that can show what the server says about it. */
export interface ServerField {
  /** The server's path of it. */
  readonly path: string;
  /** Shows its error at once. */
  evaluate(): void;
}

/** The fields of one form frame, for as long as they are there. */
export const FORM_FIELDS = new InjectionToken<Set<ServerField>>('FORM_FIELDS');

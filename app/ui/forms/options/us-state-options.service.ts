/*
 * Hands out two constant lists by injection. Everybody gets the same arrays, so copy them before
 * sorting in place.
 */
import { Injectable } from '@angular/core';
import { usLawStateOptions, usStateOptions } from './us-state.options';

@Injectable({ providedIn: 'root' })
export class UsStateOptionsService {
  readonly options = usStateOptions;
  readonly lawOptions = usLawStateOptions;
}

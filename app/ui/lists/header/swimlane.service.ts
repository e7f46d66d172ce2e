/*
 * Looks up whether a list's lanes are on, which they are by default.
 */
import { Injectable } from '@angular/core';
import { ListChoices } from './list-choices';

/** Whether a list stands in lanes. */
@Injectable({ providedIn: 'root' })
export class SwimlaneService extends ListChoices<boolean> {
  protected readonly storageKey = '__Swimlane__';

  get(key: string, otherwise = true): boolean {
    // A stored false must win over the default, hence `??`.
    return this.choices.get(key) ?? otherwise;
  }
}

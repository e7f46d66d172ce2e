import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** The bottom navigation of phones. A screen that needs all the room sends false, and true when it closes. */
@Injectable({ providedIn: 'root' })
export class MobileNavService {
  readonly isShow$ = new BehaviorSubject(true);
}

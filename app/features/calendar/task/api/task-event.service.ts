import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Through which the screens with tasks tell each other to load anew. */
@Injectable({ providedIn: 'root' })
export class TaskEventService {
  readonly updateCollection$ = new Subject<void>();
  readonly updateStatistic$ = new Subject<void>();
}

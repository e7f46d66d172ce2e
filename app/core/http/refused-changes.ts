import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/**
 * The host has refused what was done in a dialog or a menu, or its answer was lost: the page behind may show what others have changed by
 * now, or what was done after all.
 */
@Injectable({ providedIn: 'root' })
export class RefusedChanges extends Subject<void> {}

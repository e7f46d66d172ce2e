import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** The host has refused what was done in a dialog or a menu: the page behind may show what others have changed by now. */
@Injectable({ providedIn: 'root' })
export class RefusedChanges extends Subject<void> {}

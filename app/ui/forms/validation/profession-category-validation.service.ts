import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Tells the selection of profession categories, which is no field of the form, to show its error too. */
@Injectable({ providedIn: 'root' })
export class ProfessionCategoryValidationService {
  readonly triggerValidation$ = new Subject<void>();
}

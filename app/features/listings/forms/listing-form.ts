import { Directive, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { Listing } from '../api/listing';

/** What the fields of a section need: their controls, and the listing for its home's type, its currency and the like. */
@Directive()
export abstract class ListingForm {
  readonly listing = input.required<Listing>();
  readonly parentFormGroup = input.required<FormGroup>();
}

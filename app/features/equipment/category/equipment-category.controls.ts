/*
 * Splits a stored category id into two form controls and joins their values into one id again.
 */
import { FormControl, Validators } from '@angular/forms';
import { together } from '@app/ui/forms/model/form-changes';
import { mainCategoryOf } from '../api/equipment-categories';

/** Both are chosen, and the narrower one is kept: see `chosenCategory`. */
export function categoryControls(categoryId: number | null = null) {
  // 10 gives 1 and 10. 6 has nothing above it, so it becomes the main category itself and the
  // second control starts disabled, as with null.
  const main = categoryId && mainCategoryOf(categoryId);
  return together({
    main_category_id: new FormControl<number | null>(main ?? categoryId, Validators.required),
    sub_category_id: new FormControl<number | null>({ value: main ? categoryId : null, disabled: !main }, Validators.required),
  });
}

/** Of a valid form. */
export const chosenCategory = (value: { main_category_id?: number | null; sub_category_id?: number | null }): number =>
  (value.sub_category_id ?? value.main_category_id)!;

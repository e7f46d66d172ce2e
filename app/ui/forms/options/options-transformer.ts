/*
 * Offers the select helper's mapping of records to options under a second name, as the same
 * function.
 */
import { SelectOptionsHelper } from './select-options.helper';

export class OptionsTransformer {
  static readonly transformToOptions = SelectOptionsHelper.transform;
}

/*
 * Words a property's size: "Single unit" unless isMulti holds, otherwise units_count with its
 * noun, as in "12 Units".
 */
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { Property } from '../api/property';
import { PropertyHelper } from '../api/property.helper';

export function unitLabel(property: Property): string {
  if (!PropertyHelper.isMulti(property)) return $localize`Single unit`;
  const { units_count: count } = property.meta;
  return `${count} ${pluralForm(count, { single: $localize`Unit`, plural: $localize`Units` })}`;
}

import type { ServerErrors } from '@app/core/http/validation-store';
import { FilterErrorMapper } from '../../lists/filter/filter-error-mapper';
import type { FilterValue } from '../../lists/filter/filter-storage.service';
import { isSameValue } from '../../services/is-same-value';
import type { ListFilter } from './list-filter';

/** A filter without the values that the host has refused, and without those that depend on them. */
export function withoutRefused<Value extends FilterValue>(
  value: Value,
  errors: ServerErrors,
  { fields }: Pick<ListFilter, 'fields'>,
): Value {
  const paths = Object.entries(fields).flatMap(([formKey, { errorPath }]) => (errorPath ? [{ backendErrorPath: errorPath, formKey }] : []));
  const rejections = { ...FilterErrorMapper.transformErrors(errors), ...FilterErrorMapper.transformJsonApiErrors(errors, paths) };
  const refused = Object.keys(value).filter((key) => key in rejections);
  const dependent = refused.flatMap((key) => fields[key]?.dependentKeys ?? []).filter((key) => key in value);
  return {
    ...value,
    ...Object.fromEntries(dependent.map((key) => [key, null])),
    ...Object.fromEntries(refused.map((key) => [key, FilterErrorMapper.getNewValue(value[key], rejections[key])])),
  };
}

/** What is saved may be another filter than the refused one: it loses the same values, wherever they stand in it. */
export function withoutGone(saved: FilterValue, before: FilterValue, left: FilterValue): FilterValue {
  const holds = (value: unknown, item: unknown) => [value].flat().some((each) => isSameValue(each, item));
  const isLeft = (key: string, item: unknown) => !holds(before[key], item) || holds(left[key], item);
  return Object.fromEntries(
    Object.entries(saved).map(([key, value]) => {
      const items = [value].flat().filter((item) => isLeft(key, item));
      return [key, items.length ? (Array.isArray(value) ? items : value) : null];
    }),
  );
}

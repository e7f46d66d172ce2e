import { Pipe, type PipeTransform } from '@angular/core';
import { ObjectHelper } from '@app/core/model/object.helper';

/** Whether a filter has no values. An empty list and a range without bounds count as values. */
export const isFilterEmpty = (value: object | null | undefined): boolean =>
  Object.keys(ObjectHelper.getObjectWithoutNulls(value ?? {})).length === 0;

@Pipe({ name: 'filterIsEmpty' })
export class FilterIsEmptyPipe implements PipeTransform {
  static readonly transform = isFilterEmpty;
  readonly transform = isFilterEmpty;
}

/** The same under its other name. */
@Pipe({ name: 'isFilterEmpty' })
export class IsFilterEmptyPipe implements PipeTransform {
  static readonly transform = isFilterEmpty;
  readonly transform = isFilterEmpty;
}

/** As lists apply a filter: without a choice, and without both bounds, there is none. */
export const withoutNothing = (value: object): Record<string, unknown> =>
  Object.fromEntries(Object.entries(value).map(([key, each]) => [key, isNothing(each) ? null : each]));

const isNothing = (value: unknown): boolean => typeof value === 'object' && Object.values(value ?? {}).every((each) => each == null);

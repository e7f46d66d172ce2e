/*
 * Words a count of records, with pluralForm choosing between the two forms.
 */
import { pluralForm } from './plural-form';

export const getRecordLabel = (count: number): string =>
  pluralForm(count, { single: $localize`${count}:count: record`, plural: $localize`${count}:count: records` });

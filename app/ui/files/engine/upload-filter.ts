/*
 * Checks a file item against one rule, which is either a callback or a regular expression tested
 * on the item's descriptor: on its name by default, or on its type or date.
 */
import { DateTime } from '@app/ui/services/dates/date-time';
import type { UploaderFileItem } from './uploader-file-item';

export enum UploadFilterType {
  Regex = 'regex',
  Callback = 'callback',
}

type Rule =
  | { readonly type: UploadFilterType.Regex; readonly expression: RegExp; readonly property?: 'name' | 'type' | 'date' }
  | { readonly type: UploadFilterType.Callback; readonly callback: (item: UploaderFileItem) => boolean };

/** Decides whether a chosen file may be queued. */
export class UploadFilter {
  constructor(
    readonly name: string,
    private readonly rule: Rule,
  ) {}

  validate(item: UploaderFileItem): boolean {
    const { rule } = this;
    if (rule.type === UploadFilterType.Callback) return rule.callback(item);
    // The expression must not carry the `g` or `y` flag, with which `test` starts where the last
    // match ended and the answer would depend on the file before.
    if (rule.type === UploadFilterType.Regex) return rule.expression.test(readProperty(item, rule.property));
    throw new Error('Filter type is not defined.');
  }
}

function readProperty({ object }: UploaderFileItem, property = 'name'): string {
  if (property === 'name' || property === 'type') return object[property];
  if (property !== 'date') throw new Error('RegExp can only check on `name | type | date`.');
  return object.lastModifiedDate ? DateTime.from(object.lastModifiedDate).format('yyyy-MM-dd hh:mm:ss') : '';
}

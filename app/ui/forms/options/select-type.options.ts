/**
 * Names the two modes of a select, with a check for each by strict equality, so an undefined type
 * is neither.
 */
export enum SelectType {
  Single = 'single',
  Multiple = 'multiple',
}

export class SelectTypeHelper {
  static isSingle(type: SelectType): boolean {
    return type === SelectType.Single;
  }

  static isMultiple(type: SelectType): boolean {
    return type === SelectType.Multiple;
  }
}

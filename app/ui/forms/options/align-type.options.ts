/**
 * Names two alignments by string values, which read the same in code and at run time.
 */
export enum AlignType {
  Column = 'column',
  Horizontal = 'horizontal',
}

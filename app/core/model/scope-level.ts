/**
 * Names two levels of scope; "basic" is also a value of `DetailLevel`.
 */
export enum ScopeLevel {
  Basic = 'basic',
  Extended = 'extended',
}

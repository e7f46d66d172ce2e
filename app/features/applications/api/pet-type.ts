/**
 * Numbers the kinds of pet from 1, so none is falsy.
 */
export enum PetType {
  Dog = 1,
  Cat = 2,
  Other = 3,
}

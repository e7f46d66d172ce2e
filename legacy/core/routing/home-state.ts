/**
 * Keeps the names of the home states in one place.
 */
export enum HomeState {
  main = 'home',
  view = 'home.main',
}

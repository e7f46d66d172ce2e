/**
 * Names the router states of the first steps, so that guards and redirects share one spelling; a
 * dot separates parent and child.
 */
export enum OnBoardingState {
  Main = 'on_boarding',
  Redirect = 'on_boarding.redirect',
  Welcome = 'on_boarding.welcome',
  Wizard = 'on_boarding.wizard',
  PromoNewPlace = 'on_boarding.promo_new_place',
  PromoConnect = 'on_boarding.promo_connect',
}

/** Open to accounts without a role. */
export enum OnBoardingCoreState {
  Main = 'on_boarding_core',
  Redirect = 'on_boarding_core.redirect',
  Role = 'on_boarding_core.role',
  Name = 'on_boarding_core.name',
}

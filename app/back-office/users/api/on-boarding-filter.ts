/** Whether somebody is still on the way through their first steps. */
export enum OnBoardingFilter {
  Completed = 'completed',
  InProgress = 'in_progress',
}

export class OnBoardingFilterHelper {
  /**
   * 'in_progress' gives true and 'completed' gives false; 'all' or nothing gives undefined,
   * meaning no filter.
   */
  static getOnboardingValue(filter?: OnBoardingFilter | 'all'): boolean | undefined {
    return !filter || filter === 'all' ? undefined : filter === OnBoardingFilter.InProgress;
  }

  /**
   * Compares with undefined because false is a real filter value: 'completed' has to give {
   * has_active_on_boarding: false }, not an empty object.
   */
  static getOnBoarding(filter?: OnBoardingFilter | 'all'): { has_active_on_boarding?: boolean } {
    const value = OnBoardingFilterHelper.getOnboardingValue(filter);
    return value === undefined ? {} : { has_active_on_boarding: value };
  }
}

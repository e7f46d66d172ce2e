/** Why somebody closes their account. */
export enum AccountDeleteReason {
  DontNeed = 'not_using_it_enough',
  MissingFunctionality = 'need_other_features',
  SwitchSoftware = 'switch_to_another_software',
  HiredPm = 'hired_pm',
  DontHaveJobOffers = 'dont_have_job_offers',
  WrongAccountType = 'wrong_account_type',
  Other = 'other',
}

export const CONFIRM_PHRASE = 'delete my account';
export const FEEDBACK_MAX_LENGTH = 150;

/** What a visitor is about to do: tokens are given for one action each. */
export enum CaptchaAction {
  Login = 'login',
  SignUp = 'sign_up',
  ProfileReport = 'profile_report',
  SendQuestion = 'send_question',
  ScheduleTour = 'schedule_tour',
  ReportListing = 'report_listing',
  ReportTenantProfile = 'report_renter_profile',
  ReportProfessionalProfile = 'report_professional_profile',
  ContactUs = 'contact_us',
  PhoneVerification = 'phone_verification',
}

/** What a visitor is about to do: tokens are given for one action each. */
export type CaptchaAction = 'contact_us' | 'report_renter_profile' | 'report_listing' | 'schedule_tour' | 'send_question';

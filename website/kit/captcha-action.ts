/** What a visitor is about to do: tokens are given for one action each. */
export type CaptchaAction = 'contact_us' | 'profile_report' | 'report_listing' | 'schedule_tour' | 'send_question';

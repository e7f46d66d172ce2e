import { escapeHtml } from '@app/ui/services/text/escape-html';

/** It has to make room for the reason itself: the host refuses a message that still asks for one. */
export const declineReasonSlot = $localize`Add decline reason here`;

/** What a declined user reads, as far as it is always the same. */
export function verificationDeclineMessage(userName: string, staffName: string, companyTitle: string): string {
  const [user, staff, company] = [userName, staffName, companyTitle].map(escapeHtml);
  return [
    $localize`Dear ${user}:name:,`,
    $localize`Thank you for submitting your verification photo. Unfortunately, we cannot verify your account at this time because: `,
    `<b><i>(${declineReasonSlot})</i></b>`,
    $localize`Do not attempt to verify an account that does not belong to you. If this is not your account, or you are being asked to verify an account for another individual, please contact us immediately.`,
    $localize`Thank you for your cooperation,`,
    `${staff}<br>${$localize`${company}:company: Verifications Manager`}`,
  ].join('<br><br>');
}

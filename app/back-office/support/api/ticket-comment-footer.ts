/*
 * Builds the HTML that closes a message of staff, with a link to the help center and, if the
 * organization has one configured, to its YouTube channel.
 */
import { escapeHtml } from '@app/ui/services/text/escape-html';

/**
 * The address is escaped here, but `text` goes in as it is and has to be valid markup already.
 */
const linkTo = (address: string, text: string): string =>
  `<a href="${escapeHtml(address)}" target="_blank" rel="noopener noreferrer">${text}</a>`;

/** With which staff end a message, in the name of the organization. */
export function getTicketCommentFooter(organization: string, { support_url }: { support_url: string }): string {
  const help = linkTo(`${support_url}/faq`, $localize`Help Center`);
  // An organization without configuration or social links gives undefined, and the sentence then
  // goes on without the channel.
  const youtube = window.company.config.general[organization]?.social_links?.youtube;
  const channel = youtube ? $localize` and ${linkTo(youtube, $localize`YouTube channel`)}:link:` : '';
  const text = $localize`If you need any further information or have suggestions for improvement, feel free to visit our ${help}:help:${channel}:channel: or contact us at any time.<br><br>Thank you,<br>Support Team`;
  return `<div class="comment_footer">${text}</div>`;
}

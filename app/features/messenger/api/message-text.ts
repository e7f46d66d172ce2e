import { escapeHtml } from '@app/ui/services/text/escape-html';
import { linkAddresses } from '@app/ui/services/text/html-link';

export const MENTION_USER_TRIGGER_CHAR = '@';
export const MENTION_PROPERTY_TRIGGER_CHAR = '#';

/** The word by which somebody is mentioned: letters of any script and digits stay, everything else becomes "_". */
export const mentionName = (name: string, trigger = MENTION_USER_TRIGGER_CHAR): string =>
  trigger + name.trim().replace(/[^\p{L}\p{N}]/gu, '_');

export interface MentionedProperty {
  readonly id: number;
  readonly name: string;
}

/** Marks those of the names that a text mentions. Everything else stays as it is. */
export const markMentions = (text: string, names: readonly string[], trigger = MENTION_USER_TRIGGER_CHAR): string =>
  text.replace(new RegExp(`${trigger}[\\p{L}\\p{N}_]+`, 'gu'), (run) =>
    names.includes(run) ? `<span class="mention">${run}</span>` : run,
  );

/** The mark tells which one is meant, and leads nowhere by itself: only some readers may open it. */
const markProperties = (text: string, properties: readonly MentionedProperty[]): string =>
  // Escaped signs hold the trigger too.
  text.replace(/&?#[\p{L}\p{N}_]+/gu, (run) => {
    const property = properties.find(({ name }) => mentionName(name, MENTION_PROPERTY_TRIGGER_CHAR) === run);
    return property ? `<a data-property="${property.id}">${run}</a>` : run;
  });

/** What somebody has typed, as messages hold it: all of it is text but addresses, mentions and ends of lines. */
export const toMessageBody = (text: string, names: readonly string[] = [], properties: readonly MentionedProperty[] = []): string =>
  text
    .trim()
    .split(/\r?\n/)
    .map((line) => linkAddresses(line, undefined, (words) => markProperties(markMentions(escapeHtml(words), names), properties)))
    .join('<br>');

/** Where there is room for one line only. */
export const toOneLine = (body: string): string => body.replaceAll('<br>', ' ');

const SIGNS: Readonly<Record<string, string>> = { '&amp;': '&', '&lt;': '<', '&gt;': '>', '&quot;': '"', '&#39;': "'" };

/** The way back, for whoever edits the message. */
export const toTypedText = (body: string | null | undefined): string =>
  (body ?? '')
    .replace(/<br ?\/?>/g, '\n')
    .replace(/<a href="([^"<>]*)"[^<>]*>[^<>]*<\/a>/g, '$1')
    .replace(/<\/?[a-z][^<>]*>/gi, '')
    .replace(/&(?:amp|lt|gt|quot|#39);/g, (sign) => SIGNS[sign]!);

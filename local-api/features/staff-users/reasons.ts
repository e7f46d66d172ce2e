import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { richText } from '../../core/fields';
import { cleanMarkup } from '../../core/markup';

const LIMIT = 3000;

/** Why staff decide against somebody: with markup, as the editor makes it, and as timelines tell it. */
export function reasonIn(call: Call): { markup: string; plain: string } {
  const { reason } = call.body({ reason: richText(LIMIT) });
  const { text: markup } = cleanMarkup(reason);
  const plain = markup
    .replace(/<[^>]*>/g, ' ')
    .replace(/&nbsp;/g, ' ')
    .replace(/&lt;/g, '<')
    .replace(/&gt;/g, '>')
    .replace(/&quot;/g, '"')
    .replace(/&#39;/g, "'")
    .replace(/&amp;/g, '&')
    .replace(/\s+/g, ' ')
    .trim();
  if (!plain) throw invalid({ reason: 'Required field' });
  return { markup, plain };
}

/*
 * Turns a stored feed row into the subject, text and link of an e-mail, using the same message
 * definitions as the feed. The reader's role picks the set of kinds, the details are completed in
 * layers, and the message is then flattened to plain text.
 */
import { portalOf } from '@app/core/portals/portal';
import { commonFeed } from '@app/features/feed/kinds/common/common-feed';
import { kinds as landlord } from '@app/features/feed/kinds/landlord/landlord-feed';
import { kinds as owner } from '@app/features/feed/kinds/owner/owner-feed';
import { kinds as professional } from '@app/features/feed/kinds/professional/professional-feed';
import { kinds as tenant } from '@app/features/feed/kinds/tenant/tenant-feed';
import { FeedRoute } from '@app/features/feed/api/feed-route';
import type { FeedDetails, FeedKindConfigMap } from '@app/features/feed/shared/feed-kind';
import { type Passage, readMessage } from '@app/features/feed/shared/feed-message';
import { toTypedText } from '@app/features/messenger/api/message-text';
import type { Rows } from '../../core/store';
import type { FeedRow, News } from '../../core/tables';
import type { User } from '../../core/user';
import { organizationNamed } from '../configuration/organizations';

/**
 * Staff has no kinds of its own, so its items are looked up in commonFeed alone.
 */
const roleKinds = { landlord, owner, professional, tenant, staff: {} };

/**
 * Spaces around a break go before runs of spaces shrink: "Rent  \n due" becomes "Rent\ndue".
 */
const plain = (passages: readonly Passage[]): string =>
  passages
    .flatMap(({ pieces }) => pieces)
    .map(({ html, isBreak, text }) => (isBreak ? '\n' : (text ?? toTypedText(html))))
    .join('')
    .replace(/ *\n */g, '\n')
    .replace(/ {2,}/g, ' ')
    .trim();

/**
 * In order of preference: the first that holds a non-empty string is used.
 */
const HOMES = ['property_name', 'property_info', 'property', 'listing_name'];

/** What the feed says to this reader, as an e-mail: with amount and home, where its sentence leaves them out. */
export function newsText({ more, name, type }: FeedRow, about: FeedDetails, { organization, role }: User, store: Rows): News {
  // Later spreads win: details may replace the organization's brand, and a non-empty row name
  // replaces theirs.
  const known: FeedDetails = { brand: organizationNamed(store, organization)?.config.name, ...about, ...(name && { name }) };
  const kinds: FeedKindConfigMap = roleKinds[portalOf(role)!];
  const kind = (kinds[type] ?? commonFeed[type])!;
  const details: FeedDetails = { ...known, ...kind.words?.(known) };
  const passages = readMessage(kind.message, details, kind.links);
  const sentence = plain(passages);
  // Adds at most one amount and one home. If the sentence already says "$40.00", only the home is
  // added.
  const further = [['amount'], HOMES].flatMap((keys) => {
    const value = keys.map((key) => details[key]).find((each) => typeof each === 'string' && each);
    const text = toTypedText(value as string | undefined);
    return text && !sentence.includes(text) ? text : [];
  });
  // The kind's own address comes first, then the one in the details, then the first link in the
  // message.
  const link = kind.url?.(details) ?? details['url'] ?? passages.find((each) => each.link)?.link;
  return {
    subject: plain(readMessage(kind.title, details)),
    text: [sentence, ...further, more ?? []].flat().join('\n'),
    link: String(link ?? FeedRoute.List),
  };
}

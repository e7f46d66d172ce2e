import type { InputSignal, Type } from '@angular/core';
import type { FeedItem } from '../api/feed-item';
import type { FeedType } from '../api/feed-type';

/** What was true when it happened, and ids. */
export type FeedDetails = Record<string, unknown>;

/** An address of the application, or one outside. Nothing where there is nothing to open. */
export type FeedLink = (details: FeedDetails) => string | null;

/** Buttons below a message. They go once it is answered. */
export interface FeedButtons {
  readonly item: InputSignal<FeedItem>;
  readonly answered: InputSignal<(() => void) | undefined> | InputSignal<() => void>;
}

/**
 * How an item of one kind looks, and where it leads. Title and message are texts with marks: `{name}` is what the details say, `{html name}`
 * the same as markup, `{b}…{/b}` is bold and `{i}…{/i}` italic, `{br}` a new line, `{if name}…{/if}` stands only where the details say yes,
 * `{if not name}…{/if}` where they don't, and each `{link}…{/link}` takes the next of the `links`.
 */
export interface FeedKindConfig {
  /** Primary, unless it says otherwise. */
  color?: 'danger' | 'info' | 'neutral' | 'progress' | 'warning';
  icon: string;
  title: string;
  message: string;
  links?: readonly FeedLink[];
  /** Words that depend on the details, such as a plural. */
  words?: (details: FeedDetails) => FeedDetails;
  /** Of the whole item. */
  url?: FeedLink;
  buttons?: () => Promise<Type<FeedButtons>>;
  /** They show as long as the details say so. */
  isOpen?: (details: FeedDetails) => boolean;
}

export type FeedKindConfigMap = Partial<Record<FeedType, FeedKindConfig>>;

/** A link that needs one of these; without all of them there is none. */
export const linkTo =
  (build: (id: number | string) => string, ...keys: string[]): FeedLink =>
  (details) => {
    const key = keys.find((each) => details[each]);
    return key ? build(details[key] as number | string) : null;
  };

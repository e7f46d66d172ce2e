import type { ApiRecord } from '@app/core/http/api-record';
import type { GlobalSearchType } from '@app/shell/search/global-search';
import type { Call } from '../../core/call';
import { type Resource, type Rule, part } from '../../core/feature';
import type { Row } from '../../core/store';

/** What the search in the header shows of a row. */
export interface SearchTexts {
  /** Tells rows of one type apart where they have different pages. */
  readonly system_type: string;
  readonly title: string;
  readonly description?: string;
  /** The row's own part of the title: whoever types only the rest of it means another row. */
  readonly name?: string;
  /** Digits alone. It is found however it is typed: "(512) 555-0141". */
  readonly phone?: string | null;
  readonly relation_item?: object;
}

export interface Searched {
  readonly resource: Resource;
  readonly type: GlobalSearchType;
  readonly texts: Rule<[Row, Call], SearchTexts | undefined>;
}

/** Rows that the search in the header finds by their texts, for whoever may see them. Those without texts are left out. */
export const searched = part(
  <R extends Row, D extends ApiRecord>(
    resource: Resource<R, D>,
    type: GlobalSearchType,
    texts: Rule<[R, Call], SearchTexts | undefined>,
  ): Searched => ({ resource: resource as Resource, type, texts: texts as Searched['texts'] }),
);

import type { ApiRecord } from '@app/core/http/api-record';
import type { EntityKind } from '@app/core/model/entity-kind';
import type { Call } from '../../core/call';
import { type Resource, type Rule, part } from '../../core/feature';
import type { Row } from '../../core/store';
import type { User } from '../../core/user';

interface Readers<R extends Row = Row> {
  /** Each of them has a history of its own. Without it, that is the account of the record. */
  readonly accountsOf?: Rule<[R], readonly number[]>;
  /** Whether the reader may know who has done something. */
  readonly tells?: Rule<[R, User, Call], boolean>;
  /** Which of them read it. Nobody else does. */
  readonly staff?: Rule<[R, Call], boolean>;
  /** What the entries of this kind hold besides. */
  readonly more?: Rule<[Row, Call], object>;
}

export interface Timeline extends Readers {
  readonly kind: EntityKind;
  readonly resource: Resource;
}

/** Records of this kind have a history: whoever may see one reads it, and whoever may edit it adds notes. See `features/timeline/history.ts`. */
export const timeline = part(
  <R extends Row, D extends ApiRecord>(kind: EntityKind, resource: Resource<R, D>, readers: Readers<R> = {}): Timeline => ({
    ...(readers as Readers),
    kind,
    resource: resource as Resource,
  }),
);

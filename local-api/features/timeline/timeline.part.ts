import type { ApiRecord } from '@app/core/http/api-record';
import type { EntityKind } from '@app/core/model/entity-kind';
import { type Resource, part } from '../../core/feature';
import type { Row } from '../../core/store';

export interface Timeline {
  readonly kind: EntityKind;
  readonly resource: Resource;
}

/** Records of this kind have a history: whoever may see one reads it, and whoever may edit it adds notes. See `features/timeline/history.ts`. */
export const timeline = part(<R extends Row, D extends ApiRecord>(kind: EntityKind, resource: Resource<R, D>): Timeline => ({
  kind,
  resource: resource as Resource,
}));

import { type Resource, part } from '../../core/feature';

/** Files of these types, as uploads name them, belong to rows of the resource: whoever may see the row may see them, and whoever may edit it may add some. */
export const fileOwner = part((resource: Resource, types: readonly number[]) => ({ resource, types }));

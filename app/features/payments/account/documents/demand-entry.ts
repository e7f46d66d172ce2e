import { OutsideRefusal } from '@app/core/http/error-body';

/** No field is required by itself. Without any, the provider would ask for the same again. */
export function demandEntry(entered: object): void {
  if (!Object.keys(entered).length) throw new OutsideRefusal($localize`You have not entered anything new yet.`);
}

import type { ServerErrors } from '@app/core/http/validation-store';

/** Where the host names a filter by a longer path than the form does. */
export interface FilterErrorPath {
  backendErrorPath: string;
  formKey: string;
}

/** By filter: the positions of the refused items of a list, or null for the whole value. */
export type Rejections = Record<string, number[] | null>;

/** Reads which values of a list's filter the host has refused. */
export class FilterErrorMapper {
  /** JSON:API lists name them "filter.status" and "filter.property_id.2". */
  static transformJsonApiErrors(errors: ServerErrors, paths: readonly FilterErrorPath[] = []): Rejections {
    const keys = Object.keys(errors).filter((key) => key.startsWith('filter.'));
    return toRejections(keys.map((key) => [FilterErrorMapper.path(key, paths), key.split('.').at(-1)]));
  }

  /** Plain lists name them "status" and "property_id.2". */
  static transformErrors(errors: ServerErrors): Rejections {
    return toRejections(Object.keys(errors).map((key) => key.split('.') as [string, string?]));
  }

  static path(error: string, paths: readonly FilterErrorPath[] = []): string {
    return paths.find(({ backendErrorPath }) => error.includes(backendErrorPath))?.formKey ?? error.split('.')[1]!;
  }

  /** What is left of a value. */
  static getNewValue(value: unknown, rejection: number[] | null | undefined): unknown {
    if (!rejection || !Array.isArray(value)) return null;
    const left = value.filter((_item, index) => !rejection.includes(index));
    return left.length ? left : null;
  }
}

function toRejections(refused: [key: string, item?: string][]): Rejections {
  const rejections: Rejections = {};
  for (const [key, item] of refused) {
    const index = Number(item ?? NaN);
    // Once the whole value is refused, single items say nothing more.
    if (Number.isNaN(index) || rejections[key] === null) rejections[key] = null;
    else rejections[key] = [...(rejections[key] ?? []), index];
  }
  return rejections;
}

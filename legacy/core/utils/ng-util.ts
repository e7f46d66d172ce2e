import type { IScope } from 'angular';

/** Helpers around the framework of legacy screens. */
export const ngUtil = {
  /** Gives the record a field "$key" that stands for `key`, and tells of each change. */
  definePropertyObj<Value>(record: Record<string, unknown>, key: string, callback?: (value: Value) => void): void {
    const alias = `$${key}`;
    Object.defineProperty(record, alias, {
      configurable: true,
      get: () => record[key],
      set: (value: Value) => {
        record[key] = value;
        callback?.(value);
      },
    });
    record[alias] = record[key];
  },

  /** Within a pass over the views a second one would be refused. */
  safeApply(scope: IScope, run: () => void = () => undefined): void {
    if (scope.$root.$$phase) run();
    else scope.$apply(run);
  },
};

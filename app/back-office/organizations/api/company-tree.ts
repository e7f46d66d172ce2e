/** Of a configuration, at a path such as "services.google.client_id". */
export const valueAt = (tree: unknown, path: string): unknown =>
  path.split('.').reduce<unknown>((found, step) => (found as Record<string, unknown> | null | undefined)?.[step], tree);

/** The tree with another value there. An empty one is left out. */
export function withValue(tree: object | undefined, path: string, value: unknown): object {
  const [step = '', ...rest] = path.split('.');
  const { [step]: held, ...others } = (tree ?? {}) as Record<string, unknown>;
  const next = rest.length ? withValue(held as object | undefined, rest.join('.'), value) : value;
  return next === null || next === undefined || next === '' ? others : { ...others, [step]: next };
}

/**
 * Tells the error by its `id`, not by its class, so a plain copy matches too.
 */
const ID = '__CompanyDeactivatedError__';

export class CompanyDeactivatedError extends Error {
  readonly id = ID;

  constructor() {
    super($localize`Current user company is deactivated!`);
  }

  static isCompanyDeactivatedError(value: unknown): boolean {
    return (value as { id?: unknown } | null | undefined)?.id === ID;
  }
}

/**
 * Errors about how a field is wired up: the base class puts a common prefix before the message,
 * and the derived one supplies the fixed text that `GeoComponent` throws when it finds no name for
 * itself.
 */
export class ValidationFieldError extends Error {
  constructor(message: string) {
    super(`ValidationField: ${message}`);
  }
}

export class MissingControlNameError extends ValidationFieldError {
  constructor() {
    super('Validation: There is no controlName to work with component. You miss put formControlName into controlName');
  }
}

import { reportError } from '@app/shell/errors/error-reporting';

/** Hands the errors of the legacy side to the one error reporting. */
export class BugsService {
  notify(exception: unknown, _cause?: string): void {
    reportError(exception);
  }
}

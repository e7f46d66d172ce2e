/*
 * Turns refusals by the server into something the user can read, choosing by the `code` in the
 * error body. Upload errors end as a notice or as a dialog that is only closed; mapping errors end
 * as a notice or as a question whose answer goes back to the caller. The service keeps no state
 * and does not leave the page itself: `import-page` asks `isUnavailable` or reads the returned
 * boolean, and acts on it.
 */
import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { errorBody } from '@app/core/http/error-body';
import { InfoType } from '../display/info-type.options';
import { ModalService } from '../modal/modal.service';
import { NotifyService } from '../notify/notify.service';
import { IMPORT_LIMITS, ImportErrorCode } from './import-record';

const { rows, columns } = IMPORT_LIMITS;

/**
 * Only codes with a fixed text stand here. Any other code yields undefined, which sends
 * `handleUploadError` on to the server's own message.
 */
const messages: Partial<Record<string, string>> = {
  [ImportErrorCode.TooManyRows]: $localize`Your file is too big. Please upload a file which contains less than ${rows} rows.`,
  [ImportErrorCode.TooManyColumns]: $localize`Please upload a file which contains less than ${columns} columns.`,
  [ImportErrorCode.NotEnoughRows]: $localize`Be aware that minimum 2 rows are required to be able to upload a file. Please add a file with a valid data.`,
};

/** Says why a file or its mapping is refused. */
@Injectable({ providedIn: 'root' })
export class ImportErrorService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  async handleUploadError(error: HttpErrorResponse): Promise<void> {
    const description = this.getUploadErrorMessage(error);
    // Asked first, because this code has no entry in `messages` and would otherwise end in the
    // general notice.
    if (this.isUnavailable(error)) {
      this.notifyService.error($localize`Import is currently unavailable. Please try again later.`);
    } else if (description) {
      await this.modalService.confirm({
        type: InfoType.Warning,
        title: $localize`Attention!`,
        description,
        btnCancelShow: false,
        btnConfirmShow: false,
      });
    } else {
      this.sayMessage(error);
    }
  }

  /** True when the user gives up. */
  async handleValidationError(error: HttpErrorResponse): Promise<boolean> {
    if (errorBody(error).code !== ImportErrorCode.TooManyAddressErrors) {
      this.sayMessage(error);
      return false;
    }
    // The confirming button is the one that quits, hence its danger colour; cancelling leads back
    // to the mapping.
    return this.modalService.confirm({
      type: InfoType.Warning,
      title: $localize`Attention!`,
      description: $localize`Your file contains too many validation errors in "Street address" column. Please go back to mapping or upload a new file.`,
      btnCancelTitle: $localize`Back to mapping`,
      btnConfirmTitle: $localize`Quit`,
      btnConfirmColor: 'danger',
    });
  }

  getUploadErrorMessage(error: HttpErrorResponse): string | undefined {
    return messages[errorBody(error).code ?? ''];
  }

  isUnavailable(error: HttpErrorResponse): boolean {
    return errorBody(error).code === ImportErrorCode.NotAvailable;
  }

  private sayMessage(error: HttpErrorResponse): void {
    // With `||` an empty message falls back to the general text as well, which `??` would let
    // through as a blank notice.
    this.notifyService.error(errorBody(error).message || $localize`The file could not be read. Please try again.`);
  }
}

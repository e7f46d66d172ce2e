import { FormControl, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceConfig } from '../api/maintenance-terms';

const { maxLength, required } = Validators;

/** For `maintenance-description`. */
export const descriptionControls = (request?: Pick<MaintenanceRequest, 'title' | 'text'>) => ({
  title: new FormControl(request?.title ?? '', { nonNullable: true, validators: [required, maxLength(MaintenanceConfig.MAX_TITLE)] }),
  text: new FormControl(request?.text ?? null, RichTextValidators.maxCharacters(MaintenanceConfig.MAX_TEXT)),
});

/** For `maintenance-attachments`. */
export const attachmentControls = (request?: MaintenanceRequest) => ({
  files: new FormControl<Pick<StoredFile, 'token'>[]>(request?.files ?? [], { nonNullable: true }),
  video: new FormControl<Pick<StoredFile, 'token'> | null>(request?.video ?? null),
});

import { inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { ClientDeviceService } from '@app/shell/browser/client-device.service';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { TicketDeviceType, TicketLimits } from '../api/ticket-terms';
import { TicketDeviceService } from './ticket-device.service';

const { maxLength, required } = Validators;
const { DESCRIPTION_CHARACTERS_LIMIT, DEVICE_CHARACTERS_LIMIT, TITLE_CHARACTERS_LIMIT } = TicketLimits;

const text = (value: string, limit: number) => new FormControl(value, { nonNullable: true, validators: [required, maxLength(limit)] });

/** What every ticket says, an idea too. */
export const descriptionControls = () => ({
  subject: text('', TITLE_CHARACTERS_LIMIT),
  message: new FormControl('', {
    nonNullable: true,
    validators: [required, RichTextValidators.maxCharacters(DESCRIPTION_CHARACTERS_LIMIT)],
  }),
});

export const attachmentControls = () => ({
  files: new FormControl<StoredFile[]>([], { nonNullable: true }),
  video: new FormControl<StoredFile | null>(null),
});

/** With where it happens: the phone app knows its phone, all else its browser. For a component's field. */
export function ticketDetailsForm() {
  const { getModelName, getOSName } = inject(ClientDeviceService);
  const ticketDeviceService = inject(TicketDeviceService);
  const device = ticketDeviceService.getDeviceType();
  const isApp = device === TicketDeviceType.Application;
  const form = new FormGroup({
    ...descriptionControls(),
    device_type: new FormControl(device, { nonNullable: true, validators: required }),
    browser: new FormControl(ticketDeviceService.getBrowser(), { nonNullable: true, validators: required }),
    device_model: text(getModelName() ?? '', DEVICE_CHARACTERS_LIMIT),
    device_system: text(getOSName() ?? '', DEVICE_CHARACTERS_LIMIT),
  });
  // What is off is neither checked nor sent.
  for (const control of isApp ? [form.controls.browser] : [form.controls.device_model, form.controls.device_system]) control.disable();
  return form;
}

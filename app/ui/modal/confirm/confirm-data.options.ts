import type { Observable } from 'rxjs';
import type { ButtonColor } from '../../buttons/button-base.directive';
import { InfoType } from '../../display/info-type.options';
import type { ModalSize } from '../frame/modal.component';

export interface ConfirmData {
  size: ModalSize;
  type: InfoType;
  title: string;
  /** The name of what it happens to, where the title doesn't say it: whoever chose the wrong row sees it here. */
  subject?: string | null;
  /** A text, shown as it is, with its line breaks. What needs more than that is a dialog of its own. */
  description: string;
  btnCloseShow: boolean;
  btnCancelTitle: string;
  btnCancelColor: ButtonColor;
  btnCancelShow: boolean;
  btnConfirmTitle: string;
  btnConfirmColor: ButtonColor;
  btnConfirmShow: boolean;
}

/** What the question sends once it is confirmed. It stays, with what went wrong, while that fails. */
export interface ConfirmedRequest<Answer = unknown> {
  /** With what the user gives as the reason, where one is asked for. */
  send: (reason: string) => Promise<Answer> | Observable<Answer>;
  /** The user has to say why. */
  reason?: { label: string; maxLength?: number };
}

export const confirmDefaults: ConfirmData = {
  size: 'sm',
  type: InfoType.Success,
  title: $localize`Attention!`,
  description: $localize`Are you sure you want to do this?`,
  btnCloseShow: true,
  btnCancelTitle: $localize`Cancel`,
  btnCancelColor: 'master',
  btnCancelShow: true,
  btnConfirmTitle: $localize`Confirm`,
  btnConfirmColor: 'primary',
  btnConfirmShow: true,
};

export const confirmLeaveDefaults: Partial<ConfirmData> = {
  type: InfoType.Warning,
  title: $localize`You're about to leave`,
  description: $localize`Are you sure you want to leave without saving? You will lose any changes made.`,
  btnCancelTitle: $localize`No`,
  btnConfirmTitle: $localize`Yes, I'm sure`,
  btnConfirmColor: 'danger',
};

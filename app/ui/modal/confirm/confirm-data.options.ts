import type { ButtonColor } from '../../buttons/button-base.directive';
import { InfoType } from '../../display/info-type.options';
import type { ModalSize } from '../frame/modal.component';

export interface ConfirmData {
  size: ModalSize;
  type: InfoType;
  /** Title and description may hold simple markup: put values in through `escapeHtml`. */
  title: string;
  description: string;
  btnCloseShow: boolean;
  btnCancelTitle: string;
  btnCancelColor: ButtonColor;
  btnCancelShow: boolean;
  btnConfirmTitle: string;
  btnConfirmColor: ButtonColor;
  btnConfirmShow: boolean;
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

import type { DialogConfig } from '@angular/cdk/dialog';

/** Besides these, every option of the dialog primitive. */
export interface ModalOptions<Data = unknown> extends Omit<DialogConfig<Data>, 'container' | 'providers'> {
  /** While a modal with this id is open, no second one opens. */
  id?: string;
  modalType?: 'default' | 'side' | 'info';
  /** The edge that a side modal, and on a phone every modal, comes from. */
  swipePosition?: 'left' | 'right';
  /** Escape, clicks outside and swipes leave the modal open. */
  disableClose?: boolean;
}

import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import { BtnCloseDirective } from '../../buttons/btn-close.directive';
import { ModalCloseDirective } from '../close/modal-close.directive';

export type ModalSize = 'sm' | 'md' | 'lg';

/** The frame of a modal's content. A form can be the frame itself: `<form modal>`. */
@Component({
  selector: 'modal, [modal]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Title, body and footer belong to the template that fills the frame.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'm-modal', '[class]': `size() + " " + (type() ?? "")` },
  imports: [BtnCloseDirective, ModalCloseDirective],
  templateUrl: './modal.component.html',
  styleUrl: './modal.component.css',
})
export class ModalComponent {
  readonly size = input<ModalSize>('md');
  readonly type = input<'side' | 'info'>();
  readonly config = input<{ btnCloseShow?: boolean }>({});
}

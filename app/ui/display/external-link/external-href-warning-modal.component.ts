/*
 * Asks whether to leave for another address and offers not to ask again for it. The address comes
 * in as modal data, and the boolean result goes back to whoever opened the modal. The checkbox is
 * separate from that result: it is read once, when the component is destroyed.
 */
import { ChangeDetectionStrategy, Component, type OnDestroy, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ControlCheckboxComponent } from '../../forms/checkbox/control-checkbox.component';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';
import type { ExternalHrefData } from './external-href-action.service';
import { ExternalHrefService } from './external-href.service';

/** Names the brand that the user is about to leave, and where to. */
@Component({
  selector: 'external-href-warning-modal',
  exportAs: 'externalHrefWarningModal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, ModalModule, ReactiveFormsModule],
  host: { class: 'external-href-warning-modal' },
  templateUrl: './external-href-warning-modal.component.html',
  styles: `
    i {
      margin-right: var(--space-2);
      color: var(--warning);
      font-size: 24px;
      vertical-align: -4px;
    }

    [data-test='website-link'] {
      margin-block: var(--space-2) var(--space-4);
      color: var(--ink);
      font-weight: 560;
      overflow-wrap: anywhere;
    }
  `,
})
export class ExternalHrefWarningModalComponent extends ModalBase<ExternalHrefData, boolean> implements OnDestroy {
  private readonly externalHrefService = inject(ExternalHrefService);

  /**
   * Read once from the page's global company object, which must exist before the modal is created.
   */
  protected readonly company = window.company.title;
  protected readonly href = this.modalRef.data.href;
  protected readonly isSkipped = new FormControl(false, { nonNullable: true });

  /** The wish counts however the modal was closed. */
  ngOnDestroy(): void {
    // Nobody can wait for a destroy hook, so the write is started and left to finish after the
    // modal is gone.
    if (this.isSkipped.value) void this.externalHrefService.skipFor(this.href);
  }
}

/*
 * Guideline page that opens each kind of modal and a custom notification from its template. One
 * item signal is the state they share: the form modal gets it as data and replaces it with its
 * result, and the two questions write their answer into its confirmed field. The other modals are
 * only shown, and their results are ignored.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { NotifyService } from '../../notify/notify.service';
import { ModalService } from '../modal.service';
import { type GuidelineItem, GuidelineModalComponent } from './guideline-modal.component';
import {
  GuidelineModalInfoComponent,
  GuidelineModalLgComponent,
  GuidelineModalMdComponent,
  GuidelineModalSideComponent,
} from './guideline-modals';
import { GuidelineNotifyCustomComponent } from './guideline-notify-custom.component';
import { GuidelinePlaceholderWellDoneModalComponent, GuidelineWellDoneModalComponent } from './guideline-well-done-modals';

@Component({
  selector: 'guideline-modal-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, JsonPipe],
  templateUrl: './modal.guideline.html',
  styles: `
    section {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      margin-bottom: var(--space-5);
    }

    h2 {
      flex: 1 0 100%;
    }
  `,
})
export default class ModalGuideline {
  static readonly replaced = { what: 'A dialog that sends something', by: 'form' };

  protected readonly notifyService = inject(NotifyService);
  private readonly modalService = inject(ModalService);

  protected readonly item = signal<GuidelineItem>({ name: 'Test', confirmed: false });

  /**
   * The modal gets the item as it is at the time of opening.
   */
  protected openForm(): void {
    this.modalService.open(GuidelineModalComponent, { data: this.item() }).afterClosed$.subscribe((item) => {
      // Only a submitted form brings an item. After a cancel the old one has to stay.
      if (item) this.item.set(item);
    });
  }

  protected openMedium(): void {
    this.modalService.open(GuidelineModalMdComponent);
  }

  protected openLarge(): void {
    this.modalService.open(GuidelineModalLgComponent);
  }

  /**
   * The position decides from which edge the panel slides in, and is handed to the swipe as well.
   */
  protected openSide(swipePosition: 'left' | 'right'): void {
    this.modalService.openSide(GuidelineModalSideComponent, { swipePosition });
  }

  protected openInfo(): void {
    // The label names the modal for screen readers, as its template has no title.
    this.modalService.open(GuidelineModalInfoComponent, { ariaLabel: 'Information' });
  }

  protected openWellDone(): void {
    this.modalService.open(GuidelineWellDoneModalComponent);
  }

  protected openWellDoneDetails(): void {
    this.modalService.open(GuidelinePlaceholderWellDoneModalComponent);
  }

  /**
   * The item is read after the answer has come, not before the question: update works on the value
   * of that moment, so a name changed in between is kept and only confirmed is replaced.
   */
  protected async confirm(): Promise<void> {
    const confirmed = await this.modalService.confirm();
    this.item.update((item) => ({ ...item, confirmed }));
  }

  /**
   * Stores its answer in the same field as confirm, so the page shows whichever question was
   * answered last.
   */
  protected async confirmLeave(): Promise<void> {
    const confirmed = await this.modalService.confirmLeave();
    this.item.update((item) => ({ ...item, confirmed }));
  }

  /**
   * Passes a component class instead of a text, so the template of that component supplies the
   * content.
   */
  protected notifyCustom(): void {
    this.notifyService.info(GuidelineNotifyCustomComponent);
  }
}

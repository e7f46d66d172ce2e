import { Directive, ElementRef, NgZone, computed, inject, input, signal } from '@angular/core';
import { ConversationStore } from '../store/conversation.store';

/** The pane onto which files may be dropped. The sender inside it lays its drop zone over the whole pane. */
@Directive({ selector: '[messengerFileDropzone]' })
export class MessengerFileDropzoneDirective {
  readonly isDropzoneDisabled = input(false);

  private readonly conversation = inject(ConversationStore);
  readonly isFilesDisabled = computed(() => this.isDropzoneDisabled() || !!this.conversation.senderQuote()?.isEdit);
  /** In pixels. */
  readonly dropzoneSizes = signal(
    { height: 0, width: 0 },
    { equal: (one, other) => one.height === other.height && one.width === other.width },
  );

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const zone = inject(NgZone);
    // Told every few milliseconds.
    zone.runOutsideAngular(() => {
      host.addEventListener('dragover', ({ dataTransfer }) => {
        if (dataTransfer && !dataTransfer.types.includes('Files')) return;
        this.dropzoneSizes.set({ width: host.clientWidth, height: this.isFilesDisabled() ? 0 : host.clientHeight });
      });
      // Whoever only brushes the pane never reaches the zone itself.
      host.addEventListener('dragleave', ({ relatedTarget }) => host.contains(relatedTarget as Node | null) || this.close());
    });
  }

  close(): void {
    this.dropzoneSizes.update(({ width }) => ({ width, height: 0 }));
  }
}

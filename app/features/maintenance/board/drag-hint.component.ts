import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Phones have no room to drag. */
@Component({
  selector: 'drag-hint',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<i aria-hidden="true" class="ri-drag-move-line"></i> <ng-container i18n>Drag request to change status</ng-container>',
  styles: `
    :host {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      min-height: 34px;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    @media (max-width: 767.98px) {
      :host {
        display: none;
      }
    }
  `,
})
export class DragHintComponent {}

import { ChangeDetectionStrategy, Component, HostAttributeToken, inject } from '@angular/core';
import { LoadingSkeletonComponent } from '@app/ui/forms/controls/loading-skeleton.component';

/** Stands in for the boxes of a code while it is being checked. */
@Component({
  selector: 'loading-confirm-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingSkeletonComponent],
  template: `
    @for (box of boxes; track $index) {
      <loading-skeleton borderRadius="6px" height="56px" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-auto-columns: minmax(0, 52px);
      grid-auto-flow: column;
      gap: var(--space-2);
      margin-bottom: 20px;
    }
  `,
})
export class LoadingConfirmCodeComponent {
  protected readonly boxes = new Array(Number(inject(new HostAttributeToken('length'), { optional: true })) || 6);
}

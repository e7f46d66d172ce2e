import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LoadingSkeletonComponent } from '@app/ui/forms/controls/loading-skeleton.component';

/** Stands in the place of a text that is still on its way. */
@Component({
  selector: 'document-editor-loading',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingSkeletonComponent],
  template: `
    <loading-skeleton height="24px" width="40%" />
    @for (width of ['96%', '100%', '92%', '60%']; track width) {
      <loading-skeleton height="14px" [width]="width" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 14px;
      padding: var(--space-4) 0;
    }
  `,
  host: { 'aria-busy': 'true' },
})
export class DocumentEditorLoadingComponent {}

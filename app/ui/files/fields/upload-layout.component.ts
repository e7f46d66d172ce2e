/*
 * Creates an upload group on its own host element, so that everything projected into it can inject
 * the same group. It keeps no copy of the files or the uploader.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { UploadGroupDirective } from './upload-group.directive';

/** Upload fields under one heading. Its list finds here what its button has taken. */
@Component({
  selector: 'upload-layout',
  exportAs: 'uploadLayout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [UploadGroupDirective],
  template: `
    @if (label(); as label) {
      <h3>{{ label }}</h3>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      justify-items: start;
      min-width: 0;
    }

    h3 {
      font-size: var(--text-md);
    }
  `,
})
export class UploadLayoutComponent {
  readonly label = input<string>();

  /**
   * Looks on this host only, so a layout nested in another never picks up the outer group.
   */
  private readonly group = inject(UploadGroupDirective, { self: true });
  readonly files$ = this.group.files$;

  /**
   * A getter, because the uploader is undefined until bind has been called on the group; a field
   * would keep that first value.
   */
  get uploader(): UploadGroupDirective['uploader'] {
    return this.group.uploader;
  }
}

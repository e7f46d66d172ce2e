import { ChangeDetectionStrategy, Component, inject, input, model } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { RowSizeService } from './row-size.service';

/** Makes the rows of a list compact, or airy again; for this browser too. */
@Component({
  selector: 'header-page-size',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  template: `
    <button
      btn-icon
      transparent
      color="neutral"
      data-test="compact-view"
      i18n-title
      icon="ri-line-height"
      title="Compact view"
      type="button"
      [attr.aria-pressed]="isCompact()"
      (click)="toggle()"
    ></button>
  `,
})
export class HeaderPageSizeComponent {
  readonly isCompact = model.required<boolean>();
  /** The list's own id, for the browser's storage. */
  readonly sizeId = input.required<string>();

  private readonly rowSizeService = inject(RowSizeService);

  protected toggle(): void {
    this.isCompact.update((isCompact) => !isCompact);
    // Without room in the browser's storage, the choice holds for this visit.
    void this.rowSizeService.set(this.sizeId(), this.isCompact() ? 'sm' : 'md').catch(() => undefined);
  }
}

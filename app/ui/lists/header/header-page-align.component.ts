import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import type { ButtonColor } from '../../buttons/button-base.directive';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { AlignType } from '../../forms/options/align-type.options';
import { AlignService } from './align.service';

const views = {
  [AlignType.Column]: { icon: 'ri-list-check', name: $localize`List view` },
  [AlignType.Horizontal]: { icon: 'ri-layout-grid-line', name: $localize`Grid view` },
};

/** Shows how the list stands now; a click changes it, for this browser too. */
@Component({
  selector: 'header-page-align',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, TooltipDirective],
  template: `
    <button
      btn-icon
      transparent
      type="button"
      data-test="filter-grid"
      [color]="btnColor()"
      [icon]="view().icon"
      [tooltip]="view().name"
      (click)="toggle()"
    ></button>
  `,
})
export class HeaderPageAlignComponent {
  readonly align = input(AlignType.Column);
  /** The list's own id, for the browser's storage. */
  readonly alignId = input.required<string>();
  readonly btnColor = input<ButtonColor>('neutral');
  readonly alignChange = output<AlignType>();

  private readonly alignService = inject(AlignService);
  protected readonly view = computed(() => views[this.align()]);

  protected toggle(): void {
    const align = this.align() === AlignType.Column ? AlignType.Horizontal : AlignType.Column;
    // Without room in the browser's storage, the choice holds for this visit.
    void this.alignService.set(this.alignId(), align).catch(() => undefined);
    this.alignChange.emit(align);
  }
}

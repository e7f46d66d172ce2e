import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { CharactersPipe } from '../../services/text/characters.pipe';
import { TooltipDirective } from '../tooltip/tooltip.directive';

/** The number of a record, which a long one tells in its tooltip. */
@Component({
  selector: 'card-id',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CharactersPipe, TooltipDirective],
  host: { class: 'card-id' },
  template: `<span [tooltip]="text()" [tooltipDisabled]="text().length <= maxTextLength()">{{
    text() | characters: maxTextLength() : true
  }}</span>`,
  styles: `
    :host {
      color: var(--muted);
      font-size: var(--text-sm);
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class CardIdComponent {
  readonly id = input.required<number | string>();
  readonly maxTextLength = input(6);

  protected readonly text = computed(() => `#${this.id()}`);
}

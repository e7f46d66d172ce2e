import { Directive, computed, input } from '@angular/core';
import { PicklineLabelStyle } from './pickline-style.options';

/** The label of a field, which fields take over as their own inputs. */
@Directive({ selector: '[picklineLabel]' })
export class PicklineLabelDirective {
  readonly label = input('');
  readonly givenStyle = input<PicklineLabelStyle>(undefined, { alias: 'labelStyle' });

  readonly labelStyle = computed(() => this.givenStyle() ?? (this.label() ? PicklineLabelStyle.Stacked : PicklineLabelStyle.Inline));
}

import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { getDayOfMonthI18n } from '@app/ui/forms/options/day-of-month.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { PropertyDistributionForm } from './property-distribution.form';

/** The switch of a distribution, which is its content, and what is paid on which day once it is on. */
@Component({
  selector: 'property-owners-form-distribution',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InfoIconDirective, PicklineFormsModule, TooltipDirective],
  templateUrl: './property-owners-form-distribution.component.html',
  styleUrl: './switched-fields.css',
  styles: `
    .day {
      position: relative;
    }

    info-icon {
      position: absolute;
      top: 0;
      right: 0;
    }
  `,
})
export class PropertyOwnersFormDistributionComponent {
  readonly distribution = input.required<PropertyDistributionForm>();
  readonly currency = input.required<string>();
  readonly amountLabel = input.required<string>();
  readonly least = input(0);
  /** As the host calls the amount, and the record with the day. */
  readonly amountPath = input.required<string>();
  readonly path = input.required<string>();
  readonly test = input.required<string>();

  protected readonly days = transMapper(getDayOfMonthI18n(31));
  protected readonly value = controlValueSignal(this.distribution);
  /** Only one of both has a start. It stays while another one is typed. */
  protected readonly isStartFree = linkedSignal<boolean, boolean>({
    source: () => !!this.value().start_date,
    computation: (hasStart, before) => (hasStart || !!before?.value) && this.distribution().controls.start_date.enabled,
  });
}

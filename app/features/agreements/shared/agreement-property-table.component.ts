/*
 * Lists the properties of an agreement, one row each, with the fees worked out through the
 * currency service. When a record of boolean controls is passed as the choice, each row also
 * carries the control stored under its property id, and a box for all can set them together.
 * Without a choice the rows have no control.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type FormControl, FormRecord, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { agreementFees } from '../api/agreement-fee';
import type { AgreementProperty } from '../api/owner-agreement-record';

/** The properties of an agreement with what their owners pay. With boxes, for whoever chooses among them. */
@Component({
  selector: 'agreement-property-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormsModule, ReactiveFormsModule],
  templateUrl: './agreement-property-table.component.html',
  styleUrl: './agreement-property-table.component.css',
})
export class AgreementPropertyTableComponent {
  readonly properties = input.required<readonly AgreementProperty[]>();
  readonly choice = input<FormRecord<FormControl<boolean>>>();

  private readonly currencyService = inject(CurrencyService);
  private readonly chosen = controlValueSignal(() => this.choice() ?? new FormRecord<FormControl<boolean>>({}));
  protected readonly rows = computed(() =>
    this.properties().map((property) => ({
      property,
      fees: agreementFees(property, (value, currency) => this.currencyService.getAmount(value, currency)),
      control: this.choice()?.controls[property.id],
    })),
  );
  /**
   * True only when no box is off: { 5: true, 8: false } gives false, while an empty record gives
   * true.
   */
  protected readonly isAll = computed(() => Object.values(this.chosen() ?? {}).every(Boolean));

  /**
   * Needs a choice to be passed. Setting values from code leaves a form pristine, so the record is
   * marked dirty by hand.
   */
  protected chooseAll(isChosen: boolean): void {
    for (const control of Object.values(this.choice()!.controls)) control.setValue(isChosen);
    this.choice()!.markAsDirty();
  }
}

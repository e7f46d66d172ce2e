import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { SquareSymbolPipe } from '../../services/text/square-symbol.pipe';
import { FieldFrameComponent } from './field-frame.component';
import { FieldInputDirective } from './field-input.directive';
import { MeasurementConverter } from './measurement-converter';
import { NumberControlBase, provideNumberField } from './number-control-base';
import { PicklineLabelDirective } from './pickline-label.directive';

/** An area, read and typed in the unit of the account and kept in square metres. */
@Component({
  selector: 'pickline-measurement',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FieldFrameComponent, FieldInputDirective, ReactiveFormsModule, SquareSymbolPipe],
  template: `
    <field-frame [field]="this">
      <input autocomplete="off" inputmode="decimal" [fieldInput]="this" [formControl]="text" (input)="onInput($event)" />
      <span class="pkl-affix">{{ unit() | squareSymbol }}</span>
    </field-frame>
  `,
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: provideNumberField(() => PicklineMeasurementComponent),
})
export class PicklineMeasurementComponent extends NumberControlBase {
  protected override readonly fractionDigits = 2;

  private readonly users = inject(UserService);
  /** Without a unit people read feet, as everywhere. */
  protected readonly unit = computed(() => this.users.master().measurement ?? 'feet');

  /** Never written back from here: a stored area survives until somebody types another one. */
  protected override format(value: number | null): string {
    return super.format(MeasurementConverter.metersToFeet(value, this.unit()));
  }

  protected override parse(text: string): number | null {
    return MeasurementConverter.feetToMeters(super.parse(text), this.unit());
  }
}

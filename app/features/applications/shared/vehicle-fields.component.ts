/*
 * Binds the inputs of one vehicle to a form group that the parent owns, and offers the vehicle
 * types and US states as options.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { UsStateOptionsService } from '@app/ui/forms/options/us-state-options.service';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { type VehicleFormModel, VehicleTypeOptionService } from './belongings';

/**
 * `parentFormGroup` reaches the host directive as well, so parents bind it once.
 */
@Component({
  selector: 'vehicle-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  host: { class: 'grid-form' },
  templateUrl: './vehicle-fields.component.html',
})
export class VehicleFieldsComponent {
  readonly parentFormGroup = input.required<VehicleFormModel['formGroup']>();

  private readonly userService = inject(UserService);
  /**
   * Judged by the user that `master()` returns, not by a call without arguments; being computed,
   * it follows when that signal changes.
   */
  protected readonly isFromUsa = computed(() => this.userService.isFromUsa(this.userService.master()));
  protected readonly types = inject(VehicleTypeOptionService).type;
  protected readonly states = inject(UsStateOptionsService).options;
}

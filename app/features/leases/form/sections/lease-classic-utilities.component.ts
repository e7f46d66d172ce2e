/*
 * Builds the choices of who pays for each utility. The parent passes in the form group, and the
 * component only adds the list of utilities and the labels of the payers. These labels depend on
 * the screen width and on whether the user is a property manager.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { PartySide } from '@app/core/model/party-side';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N, USER_ROLE_SHORT_I18N } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import { UtilityCategories } from '@app/features/properties/api/utility-categories';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { LeaseClassicLateFeeForm } from '../models/lease-classic-late-fee.form';

/** Who pays for water, power and the like. */
@Component({
  selector: 'lease-classic-utilities',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, ReactiveFormsModule],
  templateUrl: './lease-classic-utilities.component.html',
  styleUrl: './lease-classic-utilities.component.css',
})
export class LeaseClassicUtilitiesComponent {
  readonly parentFormGroup = input.required<LeaseClassicLateFeeForm['formGroup']>();

  /**
   * Kept as a signal, not read here, so that `payers` swaps its labels when the viewport changes.
   */
  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * Read once, unlike `isMobile`: a later change of the user's role doesn't reach the labels.
   */
  private readonly isPM = inject(UserService).isPM();
  private readonly labels = inject(USER_ROLE_I18N);
  private readonly shortLabels = inject(USER_ROLE_SHORT_I18N);

  protected readonly utilities = UtilityCategories.utilityOptions;
  protected readonly payers = computed(() => {
    const labels = this.isMobile() ? this.shortLabels : this.labels;
    return [
      { key: PartySide.Landlord, label: labels[this.isPM ? 'pm' : UserRole.Landlord], test: 'landlord-pays' },
      { key: PartySide.Tenant, label: labels[UserRole.Tenant], test: 'tenant-pays' },
      { key: 'null', label: $localize`N/A`, test: null },
    ];
  });
}

/*
 * Offers the kinds of screening package as cards to choose from, bound to a form that the parent
 * owns. Two inputs, the state and the requestable types, decide which cards the service returns.
 * The current form value decides which card counts as selected and which additions it may show.
 * Since the form value is read as a signal, a choice made in any control updates these answers
 * without a subscription here.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import {
  CardPackageComponent,
  CardPackageContentDirective,
  CardPackageLabelDirective,
  CardPackagePriceDirective,
} from '@app/ui/display/cards/card-package.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ScreeningPackageCardService } from '../api/screening-package-card.service';
import { ScreeningPackageFormHelper, ScreeningPackageKind } from '../api/screening-package-form.helper';
import type { ScreeningPackageType } from '../api/screening-package-type';
import { ScreeningCardOptionComponent, ScreeningCardOptionGroupComponent } from './screening-card-option.component';
import { ScreeningPackageCountyComponent } from './screening-package-county.component';
import type { ScreeningPackageForm } from './screening-package-form';
import { ScreeningPackageIncomeComponent } from './screening-package-income.component';

/** The reports that can be ordered. The chosen one shows what can be added to it. */
@Component({
  selector: 'screening-package-card-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CardPackageComponent,
    CardPackageContentDirective,
    CardPackageLabelDirective,
    CardPackagePriceDirective,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    CurrencyFormatPipe,
    InfoIconDirective,
    ReactiveFormsModule,
    ScreeningCardOptionComponent,
    ScreeningCardOptionGroupComponent,
    ScreeningPackageCountyComponent,
    ScreeningPackageIncomeComponent,
    TooltipDirective,
  ],
  templateUrl: './screening-package-card-list.component.html',
  styleUrl: './screening-package-card-list.component.css',
})
export class ScreeningPackageCardListComponent {
  /**
   * The same form is meant for the nested pickers, so a county tier chosen there shows up in value
   * here too.
   */
  readonly parentFormGroup = input.required<ScreeningPackageForm>();
  /** All while nobody knows which. */
  readonly requestableTypes = input<readonly ScreeningPackageType[] | null>();
  /**
   * May be missing or null; it is passed to the service as it is.
   */
  readonly stateCode = input<string | null>();

  private readonly screeningPackageCardService = inject(ScreeningPackageCardService);
  /**
   * Gets the input signal itself, not its value: a required input can't be read yet while fields
   * are being set.
   */
  private readonly value = controlValueSignal(this.parentFormGroup);
  /**
   * Reads both inputs inside, so the cards are worked out anew when the state or the requestable
   * types change.
   */
  protected readonly cards = computed(() => this.screeningPackageCardService.getPackages(this.stateCode(), this.requestableTypes()));

  protected isPackageSelected(kind: ScreeningPackageKind): boolean {
    return this.value().packageType === kind;
  }

  /**
   * Needs the card to be the selected one and to be more than Credit. With FullCheck chosen, the
   * FullCheck card gives true and the others false; with Credit chosen, no card does.
   */
  protected isCountySearchAvailable(kind: ScreeningPackageKind): boolean {
    return this.isPackageSelected(kind) && kind !== ScreeningPackageKind.Credit;
  }

  /**
   * Goes by the kind of the card and what can be ordered, and doesn't ask whether the card is
   * selected.
   */
  protected isIncomeInsightsAvailable(kind: ScreeningPackageKind): boolean {
    // Tries the addition on a copy of the form value: everything chosen so far stays,
    // isIncomeInsightsRequired is set to true, and the helper names the package type that would
    // result. The form itself isn't touched. If that type isn't offered, neither is the addition.
    const plus = ScreeningPackageFormHelper.getPackageTypeByAddons({ ...this.value(), isIncomeInsightsRequired: true });
    return kind === ScreeningPackageKind.FullCheck && this.screeningPackageCardService.isOffered(plus, this.requestableTypes());
  }
}

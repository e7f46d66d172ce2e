/*
 * Acts as one form control whose value is a package type, while the cards edit three separate
 * choices: package, county search and income insights. `writeValue` splits an incoming type into
 * these choices, and `take` joins them again when the inner form changes and reports the result
 * outwards. The `value` signal holds the type last written or reported; it feeds the total and
 * tells `take` what is already known. The component is also its own validator, which runs again
 * when the offer changes.
 */
import { ChangeDetectionStrategy, Component, computed, effect, forwardRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type AbstractControl, FormControl, FormGroup, NG_VALIDATORS, type ValidationErrors, type Validator } from '@angular/forms';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import { VALIDATION_MESSAGE } from '@app/ui/forms/validation/validation-messages';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ScreeningPackageCardService } from '../api/screening-package-card.service';
import { ScreeningCountySearchType, type ScreeningPackageFormData, ScreeningPackageFormHelper } from '../api/screening-package-form.helper';
import { screeningPackageI18n } from '../api/screening-package-labels';
import { ScreeningPackagePriceService } from '../api/screening-package-price.service';
import { ScreeningConstants, type ScreeningPackageType } from '../api/screening-package-type';
import { ScreeningPackageCardListComponent } from './screening-package-card-list.component';
import type { ScreeningPackageForm } from './screening-package-form';

type Type = ScreeningPackageType | null;

/** Old records hold packages that are no longer sold: for them nothing is chosen. */
const choicesOf = (type: Type): ScreeningPackageFormData =>
  ScreeningPackageFormHelper.getFormDataByPackageType(type && ScreeningConstants.activePackages.includes(type) ? type : null);

/** Which report applicants are asked for, with its price. */
@Component({
  selector: 'screening-package-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, ScreeningPackageCardListComponent],
  template: `
    <screening-package-card-list [parentFormGroup]="form" [requestableTypes]="requestableTypes()" [stateCode]="stateCode()" />
    @if (chosen(); as chosen) {
      <p data-test="package-total">
        {{ chosen.label }} <strong>{{ chosen.price | currencyFormat: 'USD' }}</strong>
      </p>
    }
    @if (isShowError && errorMessage) {
      <p class="pkl-error" [id]="errorId">{{ errorMessage }}</p>
    }
  `,
  styles: `
    [data-test='package-total'] {
      display: flex;
      justify-content: space-between;
      margin: var(--space-4) var(--space-4) 0;
      color: var(--ink);
    }
  `,
  host: { class: 'd-block pkl-form pkl-keystead' },
  providers: [
    provideControl(() => ScreeningPackageSelectComponent),
    { provide: VALIDATION_MESSAGE, useValue: { required: $localize`Choose a report` } },
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => ScreeningPackageSelectComponent), multi: true },
  ],
})
export class ScreeningPackageSelectComponent extends KitControlBase<ScreeningPackageType> implements Validator {
  /** That of the stored record: while nothing is chosen, its add-ons wait on the cards. */
  readonly currentPackage = input<Type>();
  /** All while nobody knows which. */
  readonly requestableTypes = input<readonly ScreeningPackageType[] | null>();
  /** Some states forbid parts of a report. */
  readonly stateCode = input<string | null>();

  private readonly screeningPackageCardService = inject(ScreeningPackageCardService);
  private readonly screeningPackagePriceService = inject(ScreeningPackagePriceService);
  private readonly value = signal<Type>(null);
  /**
   * Empty until Angular registers its callback, so that the effect may run earlier without harm.
   */
  private onOfferChange = () => {};

  protected readonly form: ScreeningPackageForm = new FormGroup({
    packageType: new FormControl<ScreeningPackageFormData['packageType']>(null),
    countySearchType: new FormControl<ScreeningPackageFormData['countySearchType']>(null),
    isIncomeInsightsRequired: new FormControl<ScreeningPackageFormData['isIncomeInsightsRequired']>(null),
  });
  /**
   * Gives null without a type and false for one that isn't on offer; the template shows no total
   * for either.
   */
  protected readonly chosen = computed(() => {
    const type = this.value();
    return type && this.isOffered(type) && { label: screeningPackageI18n[type], price: this.screeningPackagePriceService.getPrice(type) };
  });

  constructor() {
    super();
    // While other controls are enabled, Angular leaves disabled ones out of the emitted value.
    // `take` needs all three choices, hence the raw value.
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.take(this.form.getRawValue()));
    effect(() => {
      // Read for the dependency alone. `validate` reads it too, but not for an empty value, and
      // the effect would then miss later changes.
      this.requestableTypes();
      this.onOfferChange();
    });
  }

  override writeValue(type: Type): void {
    // Set before the form, because `setValue` emits at once: `take` must find the type already
    // here, or a value written from outside would be reported as a new choice.
    this.value.set(type);
    // Only an empty `type` gives way to `currentPackage`. One that is no longer sold doesn't: it
    // gets the choices for null.
    const { countySearchType, isIncomeInsightsRequired } = choicesOf(type ?? this.currentPackage() ?? null);
    this.form.setValue({
      packageType: choicesOf(type).packageType,
      countySearchType: countySearchType ?? ScreeningCountySearchType.Basic,
      isIncomeInsightsRequired,
    });
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    // Both calls make the form emit, so `take` runs here as well and stops at the unchanged type.
    if (isDisabled) this.form.disable();
    else this.form.enable();
  }

  /** What can no longer be ordered counts as nothing. */
  validate({ value }: AbstractControl<Type>): ValidationErrors | null {
    // An empty value passes, since the outer control decides whether one is needed. The key
    // `required` brings up the same message in both cases.
    return value && !this.isOffered(value) ? { required: true } : null;
  }

  registerOnValidatorChange(onOfferChange: () => void): void {
    this.onOfferChange = onOfferChange;
  }

  private isOffered(type: ScreeningPackageType): boolean {
    return ScreeningConstants.activePackages.includes(type) && this.screeningPackageCardService.isOffered(type, this.requestableTypes());
  }

  /**
   * Joins the choices into one type: a full check with the premium county search and income
   * insights becomes `TransUnionTazWorksFullPlusPremium`. Add-ons changed before a card is chosen
   * are not reported, because without `packageType` there is no type yet.
   */
  private take(data: ScreeningPackageFormData): void {
    const type = data.packageType && ScreeningPackageFormHelper.getPackageTypeByAddons(data);
    if (!type || type === this.value()) return;
    this.value.set(type);
    this.onTouched();
    this.onChange(type);
  }
}

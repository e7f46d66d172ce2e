/*
 * Shows one lease length as a single select, or as two once the first holds a number of months.
 * The outer form's value comes in through `writeValue`, which splits it over `min` and `max`
 * without events. What the user chooses goes out through `tell`, which joins both controls into
 * one `LeaseLength` again. The signal `term` mirrors `min`, so the template learns when the second
 * select is needed.
 */
import { ChangeDetectionStrategy, Component, computed, effect, signal, viewChild } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { LeaseLengthHelper, type LeaseTerm, leaseTermI18n } from '../../api/lease-length.helper';
import { type LeaseLength, LeaseLengthType } from '../../api/listing-terms';

/**
 * Called without the helper in front of it from here on, so it must not rely on `this`.
 */
const { isMinMaxTypeDuration } = LeaseLengthHelper;
const { ContactForDetails, Monthly } = LeaseLengthType;

/**
 * The labels also cover terms that are no number of months, such as `Monthly`. They are filtered
 * out here because the longest lease can only be a number.
 */
const months = transMapper(leaseTermI18n).filter(({ key }) => isMinMaxTypeDuration(key));
const terms = [
  { key: Monthly, value: leaseTermI18n[Monthly] },
  ...months,
  { key: ContactForDetails, value: leaseTermI18n[ContactForDetails] },
];

/** How long a lease runs: from so many months to so many, or what words say. Its fields are columns of the grid around it. */
@Component({
  selector: 'lease-length-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSelectComponent, ReactiveFormsModule],
  template: `
    <pickline-select
      #first
      class="g-col-12 g-col-md-8"
      data-test="lease-length"
      i18n-label
      [formControl]="min"
      [label]="isRange() ? shortest : length"
      [options]="terms"
    />
    @if (isRange()) {
      <pickline-select
        class="g-col-12 g-col-md-8"
        data-test="lease-length-max"
        i18n-label
        label="Longest lease"
        [formControl]="max"
        [options]="months"
      />
    }
  `,
  styles: `
    :host.grid-form {
      display: contents;
    }
  `,
  host: { class: 'grid-form' },
  providers: provideControl(() => LeaseLengthSelectComponent),
})
export class LeaseLengthSelectComponent extends KitControlBase<LeaseLength> {
  protected readonly terms = terms;
  protected readonly months = months;
  protected readonly length = $localize`Lease length`;
  protected readonly shortest = $localize`Shortest lease`;
  protected readonly min = new FormControl<LeaseTerm | null>(null);
  protected readonly max = new FormControl<number | null>(null);

  /**
   * A control's value is not a signal, so `isRange` would not notice a change of `min` by itself.
   * Whoever sets `min` silently must set this too.
   */
  private readonly term = signal<LeaseTerm | null>(null);
  protected readonly isRange = computed(() => isMinMaxTypeDuration(this.term()!));
  private readonly first = viewChild.required('first', { read: PicklineSelectComponent });

  constructor() {
    super();
    // Choosing 6 months while no longest lease is set makes it 6 as well, so the outer form gets 6
    // to 6 and no open range. One that is set stays: with 6 to 12, choosing 9 gives 9 to 12. The
    // filling is silent because `tell` follows anyway.
    this.min.valueChanges.pipe(takeUntilDestroyed()).subscribe((term) => {
      // Most leases have one length.
      if (isMinMaxTypeDuration(term!) && !this.max.value) this.max.setValue(term, { emitEvent: false });
      this.tell();
    });
    this.max.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.tell());
    // The outer form knows only this component, so the first select shows the error and the
    // required mark for the whole field. It can't be reached before the view exists, hence an
    // effect.
    effect(() => {
      const { errorMessage, isShowError, required } = this;
      Object.assign(this.first(), { errorMessage, isShowError, required });
    });
  }

  /**
   * A range of 6 to 12 puts 6 into `min` and 12 into `max`; any other lease puts its type into
   * `min`; null empties both. With events, `tell` would mark the field as touched and send back
   * what has just come in.
   */
  override writeValue(length: LeaseLength | null): void {
    const isRange = !!length && LeaseLengthHelper.isMinMaxLease(length);
    this.min.setValue(isRange ? length.min_months : ((length?.type as LeaseTerm | undefined) ?? null), { emitEvent: false });
    this.max.setValue(isRange ? length.max_months : null, { emitEvent: false });
    this.term.set(this.min.value);
  }

  /**
   * 6 and 12 go out as a `MinMax` lease with both numbers. `Monthly` goes out with null for both,
   * whatever `max` still holds. An emptied first select gives null, which the `required` rule of
   * `termsForm` refuses.
   */
  private tell(): void {
    const { value: term } = this.min;
    this.term.set(term);
    this.onTouched();
    if (term === null) this.onChange(null);
    else if (isMinMaxTypeDuration(term)) this.onChange({ type: LeaseLengthType.MinMax, min_months: term, max_months: this.max.value });
    else this.onChange({ type: term, min_months: null, max_months: null });
  }
}

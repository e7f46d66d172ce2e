import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { type FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { startWith, switchMap } from 'rxjs';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { controlPath } from '../frame/control-path';
import { PicklineSelectComponent } from '../select/pickline-select.component';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { AddressFormatter } from './address-formatter';
import { CountryOptions } from './country.options';
import { GeoComponent } from './geo.component';

/** The fields of an address: those of the form itself, or of its group `address`. More of them may follow the street, as its content. */
@Component({
  selector: 'geo-group-control',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GeoComponent, PicklineInputComponent, PicklineSelectComponent, ReactiveFormsModule, ValidationFieldDirective],
  templateUrl: './geo-group-control.component.html',
  host: { class: 'grid-form' },
})
export class GeoGroupControlComponent {
  /** Holds the fields, or the group `address` with them. */
  readonly parentFormGroup = input.required<FormGroup>();
  readonly params = input<object>();
  /** Of the street. */
  readonly label = input($localize`Address`);
  readonly placeholder = input('');
  readonly fieldnameAddress = input('street_address');
  readonly fieldnameZip = input('zip');
  /** Its content stands beside the street, and the country moves down to the city. */
  readonly hasMore = input(false, { transform: booleanAttribute });
  /** Where the server calls their group otherwise than the form does. */
  readonly name = input('');
  /** Whether the server knows them without their group. */
  readonly isFlat = input(false, { transform: booleanAttribute });

  protected readonly countries = CountryOptions;
  protected readonly width = computed(() => (this.hasMore() ? 'g-col-md-12' : 'g-col-md-8'));
  protected readonly group = computed(() => {
    const nested = this.parentFormGroup().controls['address'];
    return nested instanceof FormGroup ? nested : this.parentFormGroup();
  });

  /** The server names a field by its path. */
  protected readonly path = computed(() => {
    const path = this.name() || controlPath(this.isFlat() ? this.parentFormGroup() : this.group());
    return path && `${path}.`;
  });

  constructor() {
    toObservable(this.group)
      .pipe(
        switchMap((group) => group.valueChanges.pipe(startWith(undefined))),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.updateFormatted());
  }

  protected control(key: string): FormControl {
    return this.group().controls[key] as FormControl;
  }

  /** Nobody sees this field, but it may be required. */
  private updateFormatted(): void {
    const formatted = this.group().controls['formatted_address'];
    const { city, state, country, ...address } = this.group().getRawValue();
    const text = AddressFormatter.getFormatted({
      city,
      state,
      country,
      street_address: address[this.fieldnameAddress()],
      zip: address[this.fieldnameZip()],
    });
    if (formatted && (formatted.value ?? '') !== text) {
      formatted.setValue(text);
    }
  }
}

/*
 * Turns what is typed in a phone field into the stored digits, and stored digits back into
 * readable text. Both ways pass through `read`, which hands the text to `readPhone` with the home
 * country and keeps the result in `phone`. The country shown and the text put back on blur both
 * come from that kept result.
 */
import { ChangeDetectionStrategy, Component, computed, forwardRef, inject, input, signal } from '@angular/core';
import { type AbstractControl, NG_VALIDATORS, ReactiveFormsModule, type ValidationErrors, type Validator } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { Country } from '@app/core/model/country';
import { type CountryCode, isSupportedCountry } from 'libphonenumber-js';
import { ImageUrlPipe } from '../../services/media/image-url.pipe';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { TextControlBase } from '../controls/text-control-base';
import { FormValidators } from '../validation/validators/form-validators';
import { type TypedPhone, readPhone } from './read-phone';

/** A phone number with the flag of its country. The form gets its digits, the calling code first and without "+". */
@Component({
  selector: 'pickline-phone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FieldFrameComponent, FieldInputDirective, ImageUrlPipe, ReactiveFormsModule],
  templateUrl: './pickline-phone.component.html',
  styleUrl: './pickline-phone.component.css',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [
    ...provideControl(() => PicklinePhoneComponent),
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => PicklinePhoneComponent), multi: true },
  ],
})
export class PicklinePhoneComponent extends TextControlBase implements Validator {
  /** Of numbers that are typed without "+"; the user's own, unless it is told. */
  readonly defaultCountry = input<Country>();
  /** The only country whose numbers are taken. */
  readonly allowedCountry = input<Country>();

  private readonly userService = inject(UserService);
  /**
   * The allowed country goes before the default one, and that before the user's. A country that
   * libphonenumber-js does not support, or none at all, ends as the USA.
   */
  private readonly home = computed<CountryCode>(() => {
    const country = this.allowedCountry() ?? this.defaultCountry() ?? this.userService.user().country ?? '';
    return isSupportedCountry(country) ? country : Country.USA;
  });
  private readonly phone = signal<TypedPhone | undefined>(undefined);
  /**
   * An empty field shows the home country. Once something is typed, a country that cannot be told
   * stays undefined and does not fall back to home.
   */
  protected readonly country = computed(() => (this.phone()?.value ? this.phone()!.country : this.home()));

  validate(control: AbstractControl): ValidationErrors | null {
    const country = this.allowedCountry();
    return country ? FormValidators.phoneCountry(country)(control) : null;
  }

  /** Accounts have theirs with the "+". */
  protected override format(value: string | null): string {
    // A "+" that is there already is dropped first: "4930" and "+4930" both are read as "+4930",
    // so the home country plays no part.
    return this.read(value ? `+${value.replace(/^\+/, '')}` : '').text;
  }

  protected override parse(text: string): string {
    return this.read(text).value;
  }

  protected onBlur(): void {
    // Without the event the tidied text does not count as typing. Text that is no valid number
    // comes back as it was typed.
    this.text.setValue(this.phone()?.text ?? '', { emitEvent: false });
  }

  private read(text: string): TypedPhone {
    const phone = readPhone(text, this.home());
    this.phone.set(phone);
    return phone;
  }
}

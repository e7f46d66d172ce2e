/*
 * Shows the address fields of a parent form behind a button that adds or removes them. Control
 * values flow through `contact` and `hasAddress` into `isOpen`, a linked signal that the button
 * can flip as well. The section thus opens by itself when a record with an address arrives, while
 * closing it also clears the controls.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input, linkedSignal } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';

const addressKeys = ['address1', 'address2', 'city', 'state', 'zip', 'country'];

/** An address that a contact may have. Whoever removes it sends none. */
@Component({
  selector: 'contact-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormSectionComponent, LinkDirective, PicklineFormsModule],
  template: `
    <form-section heading="Address" i18n-heading>
      @if (isOpen()) {
        @let group = parentFormGroup();
        <geo-group-control fieldnameAddress="address1" [hasMore]="group.contains('address2')" [parentFormGroup]="group">
          @if (group.contains('address2')) {
            <pickline-input
              class="g-col-md-8"
              data-test="address2"
              i18n-label
              label="Unit / suite"
              validationField
              [formControl]="$any(group.get('address2'))"
            />
          }
        </geo-group-control>
      }
      @if (!isAlwaysOpen()) {
        <button data-test="toggle-address" link type="button" [icon]="isOpen() ? 'ri-close-line' : 'ri-add-line'" (click)="toggle()">
          {{ isOpen() ? texts.remove : texts.add }}
        </button>
      }
    </form-section>
  `,
  styles: `
    geo-group-control + button {
      margin-top: var(--space-3);
    }
  `,
})
export class ContactAddressComponent {
  /** With `addressControls`. */
  readonly parentFormGroup = input.required<FormGroup>();
  /**
   * Keeps the section open and leaves out the button, so the address cannot be removed.
   */
  readonly isAlwaysOpen = input(false, { transform: booleanAttribute });

  private readonly contact = controlValueSignal(this.parentFormGroup);
  /**
   * Goes by truthiness, so null and empty text both count as no address.
   */
  private readonly hasAddress = computed(() => addressKeys.some((key) => this.contact()[key]));
  /** Whoever empties its fields still sees them. */
  protected readonly isOpen = linkedSignal<boolean, boolean>({
    source: () => this.isAlwaysOpen() || this.hasAddress(),
    // Runs again when the source changes. Emptying the last field turns `isFilled` false, but
    // `before.value` is still true, so the fields stay.
    computation: (isFilled, before) => isFilled || !!before?.value,
  });
  protected readonly texts = { add: $localize`Add address`, remove: $localize`Remove address` };

  protected toggle(): void {
    if (this.isOpen()) {
      const form = this.parentFormGroup();
      // Hidden fields would otherwise keep their values in the form. `?.` skips keys without a
      // control, such as `address2` where the limits have none.
      for (const key of addressKeys) form.controls[key]?.reset();
      // Has to follow the loop: `reset()` makes controls pristine again, and the form with them if
      // nothing else is dirty, so a removal would not count as a change.
      form.markAsDirty();
    }
    this.isOpen.update((isOpen) => !isOpen);
  }
}

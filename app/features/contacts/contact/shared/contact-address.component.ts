import { ChangeDetectionStrategy, Component, type OnInit, booleanAttribute, input, signal } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import type { ContactFormModel } from './contact-form.model';

/** An address that a contact may have. Whoever removes it sends none. */
@Component({
  selector: 'contact-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, FormSectionComponent, PicklineFormsModule],
  template: `
    <form-section heading="Address" i18n-heading>
      @if (isOpen()) {
        @let group = form().formGroup;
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
        <button
          btn-default
          data-test="toggle-address"
          size="sm"
          type="button"
          [icon]="isOpen() ? 'ri-close-line' : 'ri-add-line'"
          (click)="toggle()"
        >
          {{ isOpen() ? texts.remove : texts.add }}
        </button>
      }
    </form-section>
  `,
  styles: `
    button {
      margin-top: var(--space-3);
    }
  `,
})
export class ContactAddressComponent implements OnInit {
  readonly form = input.required<ContactFormModel>();
  readonly isAlwaysOpen = input(false, { transform: booleanAttribute });

  protected readonly isOpen = signal(false);
  protected readonly texts = { add: $localize`Add address`, remove: $localize`Remove address` };

  ngOnInit(): void {
    if (this.isAlwaysOpen() || this.form().hasAddress) this.toggle();
  }

  protected toggle(): void {
    this.isOpen.update((isOpen) => !isOpen);
    if (this.isOpen()) this.form().addAddressFields();
    else this.form().removeAddressFields();
  }
}

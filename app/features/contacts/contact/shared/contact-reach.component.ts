/*
 * Lays out the emails, phones, website and fax of one form in a grid. The email and phone parts
 * receive the whole group and find their own controls, whereas website and fax are bound here by
 * name.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { AdditionalPhoneComponent } from '@app/ui/forms/phone/additional-phone.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ContactStatus } from '../api/contact-status';

/** For `reachControls` and `businessControls`: `<contact-reach [parentFormGroup]="form" [status]="owner.status" />`. */
@Component({
  selector: 'contact-reach',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AdditionalEmailComponent, AdditionalPhoneComponent, PicklineFormsModule],
  template: `
    @let form = parentFormGroup();
    <additional-email class="g-col-md-12" [connectionStatus]="status()" [isFirstHidden]="isFirstEmailHidden()" [parentFormGroup]="form" />
    <additional-phone class="g-col-md-12" [parentFormGroup]="form" />
    <ng-container [formGroup]="form">
      <pickline-input class="g-col-md-12" data-test="website" formControlName="website" i18n-label label="Website" validationField />
      <pickline-input class="g-col-md-12" data-test="fax" formControlName="fax" i18n-label label="Fax" validationField />
    </ng-container>
  `,
  host: { class: 'grid-form' },
})
export class ContactReachComponent {
  /**
   * Both sets of controls have to be in it: `formControlName` throws without `website` or `fax`,
   * so a group made from `reachControls` alone does not work here.
   */
  readonly parentFormGroup = input.required<FormGroup>();
  /** Whoever is connected keeps the first address. */
  readonly status = input<ContactStatus>();
  /**
   * Concerns the first email only, not the phones. Written as a bare attribute it counts as true.
   */
  readonly isFirstEmailHidden = input(false, { transform: booleanAttribute });
}

/*
 * Asks for a later lease end when the entered one has been refused, and shows that refusal in the
 * form. The opener hands over the start, the current end and the errors. Saving sends no request
 * but closes the dialog with the chosen day, which the opener has to put to use.
 */
import { ChangeDetectionStrategy, Component, afterNextRender, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { type ServerErrors, ValidationStore } from '@app/core/http/validation-store';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DateTime } from '@app/ui/services/dates/date-time';
import { dayAfter } from '../sections/day-after';

/**
 * `rentTo` is null for a lease without an end; the field then starts empty.
 */
export interface NewRentTo {
  errors: ServerErrors;
  rentFrom: string;
  rentTo: string | null;
}

/** A charge would begin only after the lease. Closes with a later end. */
@Component({
  selector: 'lease-classic-new-rent-to',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="getDate" (sent)="modalRef.close($event)">
      <modal-title><i aria-hidden="true" class="ri-alert-fill"></i>&ngsp;<ng-container i18n>Provide end date</ng-container></modal-title>
      <modal-body>
        <p i18n>
          You need to change the lease end date for the transactions keep posting to your Accounting or delete the transactions to move
          forward.
        </p>
        <pickline-date-picker formControlName="rent_to" i18n-label label="End date" name="rent_to" validationField [min]="min" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class LeaseClassicNewRentToComponent extends ModalBase<NewRentTo, string> {
  private readonly store = viewChild.required(FormFrameDirective, { read: ValidationStore });

  protected readonly min = dayAfter(this.modalRef.data.rentFrom);
  /**
   * A given end goes through DateTime to be formatted for the picker; null skips the conversion
   * and stays null.
   */
  protected readonly form = new FormGroup({
    rent_to: new FormControl(this.modalRef.data.rentTo && DateTime.from(this.modalRef.data.rentTo).format(), Validators.required),
  });
  /**
   * The resolved day travels through `sent` into `modalRef.close`. The `!` counts on the required
   * validator.
   */
  protected readonly getDate = async (): Promise<string> => this.form.value.rent_to!;

  constructor() {
    super();
    // A required view query can't be read in the constructor, as the template doesn't exist yet,
    // so the errors are set after the first render.
    afterNextRender(() => this.store().set(this.modalRef.data.errors));
  }
}

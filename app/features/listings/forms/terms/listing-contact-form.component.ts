/*
 * Draws the contact fields and fills in name, email and phone number when another colleague is
 * chosen. `ngOnInit` notes whose details the form came with, and `take` compares each reported
 * colleague with that note before it overwrites anything.
 */
import { ChangeDetectionStrategy, Component, type OnInit } from '@angular/core';
import { AssigneeSelectComponent, type Colleague } from '@app/features/calendar/shared/assignee-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ListingForm } from '../listing-form';

/** Whom renters ask. */
@Component({
  selector: 'listing-contact-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AssigneeSelectComponent, PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      <assignee-select
        class="g-col-md-8"
        formControlName="contact_id"
        i18n-label
        label="Contact"
        preselect
        validationField
        (colleagueChange)="take($event)"
      />
      <pickline-input class="g-col-md-8" data-test="contact-email" formControlName="contact_email" i18n-label label="Email" />
      <pickline-phone
        class="g-col-md-8"
        data-test="contact-phone"
        formControlName="contact_phone"
        i18n-label
        label="Phone number"
        validationField
      />
      <pickline-switch class="g-col-md-12" data-test="display-phone" formControlName="display_phone" i18n
        >Show the phone number</pickline-switch
      >
      <pickline-switch class="g-col-md-12" data-test="copy-emails" formControlName="can_copy_emails" i18n
        >Send copies of emails to the contact</pickline-switch
      >
    </div>
  `,
})
export class ListingContactFormComponent extends ListingForm implements OnInit {
  /** Whose name, address and number the form has. */
  private known?: number | string | null;

  /**
   * The group is an input, so it can't be read in the constructor yet.
   */
  ngOnInit(): void {
    this.known = this.parentFormGroup().value.contact_id;
  }

  /**
   * Compared as numbers, so '7' and 7 are the same person. Without a contact `known` becomes 0 or
   * NaN, which differs from an id such as 7, and the colleague's details are filled in.
   */
  protected take(contact?: Colleague): void {
    // What was typed for the one that is there stays.
    if (!contact || Number(contact.id) === Number(this.known)) return;
    this.known = contact.id;
    // The email's control is disabled in `contactForm`; patching fills it all the same, but the
    // group's `value` leaves it out.
    this.parentFormGroup().patchValue({ contact_name: contact.name, contact_email: contact.email, contact_phone: contact.phone ?? null });
  }
}

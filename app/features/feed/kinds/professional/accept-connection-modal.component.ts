/*
 * Asks how an inviting person shall enter the contacts and accepts the connection accordingly. The
 * item's details decide which choices are offered and which one is preselected, and the chosen
 * type then switches the contact picker and its control on or off together. Submitting calls
 * accept, and once that is sent the modal closes with true.
 */
import { ChangeDetectionStrategy, Component, effect, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FeedAction } from '../../api/feed-action';
import type { FeedItem } from '../../api/feed-item';
import { FeedApi } from '../../api/feed.api';

/**
 * A choice within the form only: the request carries no type, just a contact_id or none.
 */
enum InvitationType {
  Create = 'create',
  Link = 'link',
}

/** Whoever invites becomes a contact, or is one already. */
@Component({
  selector: 'accept-connection-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    FormFrameDirective,
    ModalModule,
    ReactiveFormsModule,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="accept" (sent)="modalRef.close(true)">
      <modal-title i18n>Connect with {{ sender }}</modal-title>
      <modal-body>
        <control-radio-group i18n-aria-label aria-label="Contact" formControlName="type" name="type">
          <control-radio-point i18n [disabled]="isKnown" [key]="InvitationType.Create">Create new contact</control-radio-point>
          <control-radio-point i18n [disabled]="!canLink" [key]="InvitationType.Link">Link to existing contact</control-radio-point>
        </control-radio-group>
        @if (type() === InvitationType.Link) {
          <user-client-select
            formControlName="contact_id"
            i18n-label
            label="Contact"
            validationField
            [filter]="{ statuses: notConnected }"
            [preselect]="false"
          />
        }
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn i18n type="submit">Accept</button>
      </modal-footer>
    </form>
  `,
})
export class AcceptConnectionModalComponent extends ModalBase<FeedItem, true> {
  private readonly feedApi = inject(FeedApi);

  /**
   * Templates see only class members, so the enum is made available through one.
   */
  protected readonly InvitationType = InvitationType;
  protected readonly sender = String(this.modalRef.data.details['senderFullName']);
  /** A contact has that address: there must not be two. */
  protected readonly isKnown = !!this.modalRef.data.details['has_contact'];
  /**
   * When false, the link choice is disabled. It is separate from isKnown, which disables the
   * create choice.
   */
  protected readonly canLink = !!this.modalRef.data.details['can_link'];
  /**
   * Passed to the picker as its filter, so that the invitation is linked to a contact not
   * connected so far.
   */
  protected readonly notConnected = [ContactStatus.Draft, ContactStatus.Pending, ContactStatus.Declined];
  /**
   * Must come after isKnown, because fields are initialised in order and the first type depends on
   * it. With has_contact set the form starts on Link, otherwise on Create.
   */
  protected readonly form = new FormGroup({
    type: new FormControl(this.isKnown ? InvitationType.Link : InvitationType.Create, { nonNullable: true }),
    contact_id: new FormControl<number | null>(null, Validators.required),
  });
  protected readonly type = controlValueSignal(this.form.controls.type);

  constructor() {
    super();
    // Keeps contact_id in step with the type. A disabled control is left out of both validation
    // and form.value, so the required rule does not block Create, and a contact picked before
    // switching back is not sent.
    effect(() => {
      const { contact_id } = this.form.controls;
      // Without a choice there would be a second contact.
      if (this.type() === InvitationType.Link) contact_id.enable();
      else contact_id.disable();
    });
  }

  /**
   * An arrow function, as the template hands it over as a value and a plain method would lose
   * this. Linking to contact 15 sends contact_id 15 with the action; on Create contact_id is
   * undefined and the action goes out without it.
   */
  protected readonly accept = () => {
    const { contact_id } = this.form.value;
    const linked = contact_id ? { contact_id: Number(contact_id) } : {};
    return this.feedApi.updateFeed(this.modalRef.data.id, { action: FeedAction.AcceptConnection, ...linked });
  };
}

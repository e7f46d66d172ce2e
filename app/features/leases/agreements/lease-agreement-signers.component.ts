/*
 * Lets the user switch on or off who signs, and warns of places in the agreements that stay blank
 * as a result. The form control is the source of truth, and a signal mirrors its value, because a
 * template with OnPush can't follow a plain form control. A switch writes to the control first and
 * then to the signal, which in turn has the blank places searched again.
 */
import { ChangeDetectionStrategy, Component, computed, input, linkedSignal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import type { TemplateInfo } from '@app/features/documents/template/shared/editor/document-editor.state';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { LeaseRoommate } from '../api/lease';
import type { LeaseAgreementForm } from './lease-agreement.form';

/** Which of the tenants sign. */
@Component({
  selector: 'lease-agreement-signers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    FormsModule,
    PicklineSwitchComponent,
    UserInfoComponent,
    ViewholderPipe,
  ],
  template: `
    @for (roommate of roommates(); track roommate.id) {
      @let contact = roommate.contact;
      <div role="group" [attr.aria-label]="contact.name" [attr.data-test]="contact.name">
        <user-info [item]="contact">
          <ng-template #subtitle>{{ contact.email | viewholder }}</ng-template>
        </user-info>
        <pickline-switch
          data-test="signs"
          i18n
          [ngModel]="signing().includes(+contact.id)"
          [ngModelOptions]="{ standalone: true }"
          (ngModelChange)="toggle(+contact.id, $event)"
          >Signs</pickline-switch
        >
      </div>
    }
    @for (paper of blank(); track $index) {
      <explanation-message data-test="blank" role="status" type="warning">
        <explanation-message-title i18n>"{{ paper.name }}" has places that stay blank</explanation-message-title>
        <explanation-message-description>{{ paper.places.join(', ') }}</explanation-message-description>
      </explanation-message>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-4);
    }

    div {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
    }

    pickline-switch {
      flex: none;
      margin: 0;
    }
  `,
})
export class LeaseAgreementSignersComponent {
  readonly roommates = input.required<readonly LeaseRoommate[]>();
  readonly form = input.required<LeaseAgreementForm>();
  /** Of what is filled in by itself. */
  readonly values = input.required<TemplateInfo>();

  /** The contacts who do. */
  protected readonly signing = linkedSignal(() => this.form().signers.value);
  /**
   * Reading the signal first is what makes this run again after a switch, as the form's own value
   * isn't tracked. An array is truthy even when empty, so the search also runs when nobody signs.
   */
  protected readonly blank = computed(() => this.signing() && this.form().findBlank(this.values()));

  /**
   * Contact ids are strings and the control holds numbers, hence the plus sign in the template.
   */
  protected toggle(id: number, isSigning: boolean): void {
    const { signers } = this.form();
    // Taken out in either case, so switching on somebody who is in already makes no duplicate:
    // from [1, 2], adding 1 gives [2, 1], and removing 2 gives [1].
    const others = signers.value.filter((each) => each !== id);
    signers.setValue(isSigning ? [...others, id] : others);
    // Setting a value by code leaves a control pristine, unlike input by the user.
    signers.markAsDirty();
    // A new array each time, so the signal sees a change; altering the old one in place would go
    // unnoticed.
    this.signing.set(signers.value);
  }
}

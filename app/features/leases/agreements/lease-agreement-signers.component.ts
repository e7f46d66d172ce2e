import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { FormsModule } from '@angular/forms';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { LeaseRoommate } from '../api/lease';

/** Which of the tenants sign. */
@Component({
  selector: 'lease-agreement-signers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, PicklineSwitchComponent, UserInfoComponent, ViewholderPipe],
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
          [ngModel]="signers().value.includes(+contact.id)"
          [ngModelOptions]="{ standalone: true }"
          (ngModelChange)="toggle(+contact.id, $event)"
          >Signs</pickline-switch
        >
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    div {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
    }

    pickline-switch {
      margin: 0;
    }
  `,
})
export class LeaseAgreementSignersComponent {
  readonly roommates = input.required<readonly LeaseRoommate[]>();
  /** The contacts who do. */
  readonly signers = input.required<FormControl<number[]>>();

  protected toggle(id: number, isSigning: boolean): void {
    const others = this.signers().value.filter((each) => each !== id);
    this.signers().setValue(isSigning ? [...others, id] : others);
    this.signers().markAsDirty();
  }
}

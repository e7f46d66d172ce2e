/*
 * Adds or removes a user's VIP mark, after asking for a reason. One dialog serves both directions:
 * `isVIP` from the opener decides the colour and the text of the button. What comes with `sent` is
 * passed on as the result of the modal, so the opener learns the new `is_vip` from it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { AdminUserAccountApi } from '../api/admin-user-account.api';

@Component({
  selector: 'vip-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>VIP Status</modal-title>
      <modal-body>
        <p i18n>Are you sure you want to do this?</p>
        <pickline-textarea formControlName="reason" i18n-label label="Enter the reason" validationField />
      </modal-body>
      <modal-footer>
        <button btn class="w-100" type="submit" [color]="isVIP ? 'danger' : 'primary'" [disabled]="form.invalid">
          @if (isVIP) {
            <ng-container i18n>Remove Status</ng-container>
          } @else {
            <ng-container i18n>Add Status</ng-container>
          }
        </button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class VipStatusComponent extends ModalBase<{ id: number; isVIP: boolean }, { is_vip: boolean }> {
  private readonly accountApi = inject(AdminUserAccountApi);

  /**
   * The state before the change: `true` offers the removal in the danger colour, `false` the
   * adding.
   */
  protected readonly isVIP = this.modalRef.data.isVIP;
  /**
   * The reason is required in both directions and may have up to 500 characters.
   */
  protected readonly form = new FormGroup({
    reason: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(500)] }),
  });
  /**
   * Only the id and the reason are handed over; the wanted state isn't among them.
   */
  protected readonly save = () => this.accountApi.changeVipStatus(this.modalRef.data.id, this.form.getRawValue());
}

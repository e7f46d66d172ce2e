/*
 * Collects email addresses and invites their owners to sign up. The form calls `save` when
 * submitted, and after success the dialog closes with `true`, so that its opener can tell an
 * invitation from a cancelled dialog.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TagInputEmailModule } from '@app/ui/forms/tags/tag-input-email.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { AffiliateApi } from '../api/affiliate.api';

@Component({
  selector: 'affiliate-invite-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, TagInputEmailModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Invite to sign up</modal-title>
      <modal-body>
        <tag-input-email data-test="emails" formControlName="emails" i18n-label label="Emails" name="emails" validationField />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Invite</button>
      </modal-footer>
    </form>
  `,
})
export class AffiliateInviteModalComponent extends ModalBase<undefined, true> {
  private readonly affiliateApi = inject(AffiliateApi);

  /**
   * `required` also refuses an empty array, so at least one address is needed. `nonNullable` makes
   * a reset return to the empty list instead of null.
   */
  protected readonly form = new FormGroup({
    emails: new FormControl<string[]>([], { nonNullable: true, validators: Validators.required }),
  });
  /**
   * `getRawValue()` is typed with `emails` present, whereas `value` would make it optional. All
   * addresses go out in one request.
   */
  protected readonly save = () => this.affiliateApi.sendInvites(this.form.getRawValue().emails);
}

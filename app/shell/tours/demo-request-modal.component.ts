import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { type DemoRequest, ProductTourApi } from './product-tour.api';

/** Somebody of the organization calls back, and shows what the user asks for. */
@Component({
  selector: 'demo-request-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="tell()">
      <modal-title i18n>Request a Demo</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-phone formControlName="phone" i18n-label label="Phone number" validationField />
          <pickline-textarea formControlName="message" i18n-label label="What would you like to see?" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Send</button>
      </modal-footer>
    </form>
  `,
})
export class DemoRequestModalComponent extends ModalBase {
  private readonly notifyService = inject(NotifyService);
  private readonly productTourApi = inject(ProductTourApi);

  protected readonly form = new FormGroup({
    phone: new FormControl(inject(UserService).user().phone ?? '', {
      nonNullable: true,
      validators: [Validators.required, FormValidators.phoneNumber()],
    }),
    message: new FormControl('', { nonNullable: true, validators: Validators.maxLength(1000) }),
  });

  protected readonly save = (): Promise<unknown> => this.productTourApi.requestDemo(this.form.getRawValue() satisfies DemoRequest);

  protected tell(): void {
    this.modalRef.close();
    this.notifyService.success($localize`Request has been sent`);
  }
}

/*
 * Lets somebody tick the cards of their home and saves the result. The settings come from the
 * user's data and become one checkbox each, with the card's type as the control's name. On submit
 * the form frame calls save(), which sends the full list and puts the server's answer back into
 * the user's data; after that the modal closes with true.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormRecord, ReactiveFormsModule } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { SetAuthData } from '@app/core/user/user.state';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { Store } from '@ngxs/store';
import { homeStatisticWidgetTitleI18n } from './api/home-statistic-labels';
import { HomeStatisticApi } from './api/home-statistic.api';

/** Which cards somebody wants to see. */
@Component({
  selector: 'home-statistic-configuration-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormFrameDirective, ModalModule, ReactiveFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Dashboard widgets</modal-title>
      <modal-body>
        <p i18n>Select the widgets you want to be displayed on your Dashboard</p>
        @for (setting of settings; track setting.type) {
          <control-checkbox isBoolean [attr.data-test]="setting.type" [formControlName]="setting.type">{{
            titles[setting.type]
          }}</control-checkbox>
        }
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
  styles: `
    control-checkbox {
      display: block;
      margin-top: var(--space-3);
    }
  `,
})
export class HomeStatisticConfigurationModalComponent extends ModalBase<undefined, true> {
  private readonly homeStatisticApi = inject(HomeStatisticApi);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);

  protected readonly titles = homeStatisticWidgetTitleI18n;
  /**
   * Has to come before the form, which is built from it. Without saved settings the dialog has no
   * checkboxes.
   */
  protected readonly settings = this.userService.meta().dashboard_statistics_settings ?? [];
  /**
   * A card that can't be taken away gets a disabled checkbox, which still shows its present value.
   */
  protected readonly form = new FormRecord(
    Object.fromEntries(
      this.settings.map(({ type, is_enabled, can_be_disabled }) => [
        type,
        new FormControl({ value: is_enabled, disabled: !can_be_disabled }),
      ]),
    ),
  );

  /** What is switched off comes first, so that what is shown stays together. */
  protected readonly save = async () => {
    // The raw value includes disabled controls. The plain value would leave them out, and the
    // cards that must stay would be saved as switched off.
    const chosen = this.form.getRawValue();
    // Copies each setting, so the user's data isn't changed before the server has answered.
    const settings = this.settings.map((setting) => ({ ...setting, is_enabled: !!chosen[setting.type] }));
    // False counts as 0 and true as 1, and sorting keeps the order of equals: A on, B off, C on
    // becomes B, A, C.
    settings.sort((one, other) => Number(one.is_enabled) - Number(other.is_enabled));
    const dashboard_statistics_settings = await this.homeStatisticApi.updateSettings(settings);
    // Reached only if the request succeeded. The rest of the user's data is spread in so that it
    // isn't lost.
    this.store.dispatch(new SetAuthData({ ...this.userService.meta(), dashboard_statistics_settings }));
  };
}

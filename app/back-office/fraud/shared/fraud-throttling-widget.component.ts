/*
 * Lets staff choose one kind of throttling and clear it for the given user. The form control holds
 * the choice, a signal made from its changes decides whether the reset button is shown, and the
 * button passes the chosen key to reset(). The list of kinds depends on the role of the user being
 * looked at, whereas the right to reset depends on the role of the staff member who is signed in.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { FraudPermission } from '@app/back-office/shell/api/staff-permissions';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { FraudThrottling, fraudThrottlingI18n } from '../api/fraud-throttling';
import { FraudThrottlingApi } from '../api/fraud.api';

/** Lets somebody try again who has failed too often. */
@Component({
  selector: 'fraud-throttling-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, PicklineSelectComponent, ReactiveFormsModule, ViewSectionComponent],
  template: `
    <view-section data-test="fraud-throttling" heading="Fraud Throttling" i18n-heading icon="ri-timer-line">
      <div class="line">
        <pickline-select
          allowClear
          data-test="throttling-key"
          i18n-label
          label="Fraud throttling"
          name="throttling-key"
          [formControl]="key"
          [options]="options()"
        />
        @if (chosen(); as key) {
          <button btn-default data-test="reset" i18n type="button" [disabled]="!mayReset" (click)="reset(key)">Reset</button>
          @if (!mayReset) {
            <small i18n>Only Super can reset it.</small>
          }
        }
      </div>
    </view-section>
  `,
  styles: `
    .line {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
    }

    pickline-select {
      flex: 0 1 320px;
    }
  `,
})
export class FraudThrottlingWidgetComponent {
  readonly userId = input.required<number>();
  /**
   * The role of the user shown, not of the person at the screen. It may be left out, and is used
   * only to settle which kinds are offered.
   */
  readonly role = input<UserRole>();

  private readonly fraudThrottlingApi = inject(FraudThrottlingApi);
  private readonly notifyService = inject(NotifyService);

  /**
   * Read once at creation. Staff without this right can still choose a kind, but the button stays
   * disabled and a note says why.
   */
  protected readonly mayReset = FraudPermission.manage(inject(UserService).user().role);
  protected readonly key = new FormControl<FraudThrottling | null>(null);
  /**
   * Undefined until the first change and null after the choice is cleared. Both are falsy, so the
   * template hides the button in either case and hands reset() a real key.
   */
  protected readonly chosen = toSignal(this.key.valueChanges);
  /**
   * The secret word is offered only when the user shown has an admin role; for others that entry
   * is dropped and the rest stay. Being computed, the list follows the role input if it arrives or
   * changes later.
   */
  protected readonly options = computed(() => {
    const isColleague = UserRoleHelper.isAdminRole(this.role());
    return transMapper(fraudThrottlingI18n).filter(({ key }) => isColleague || key !== FraudThrottling.SecretWord);
  });

  protected async reset(key: FraudThrottling): Promise<void> {
    // The second argument of then handles a rejected request, so the failure goes to
    // ignoreFailedRequest, while success becomes true. The user id is read at the moment of the
    // click.
    const isDone = await this.fraudThrottlingApi.reset({ key, user_id: this.userId() }).then(() => true, ignoreFailedRequest);
    // The name between colons is what translators see for the inserted text. Changing it alters
    // the placeholder that existing translations refer to.
    if (isDone) this.notifyService.success($localize`Throttling of ${fraudThrottlingI18n[key]}:label: has been cleared`);
  }
}

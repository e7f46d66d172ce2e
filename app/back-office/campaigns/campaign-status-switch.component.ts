/*
 * Draws the switch that makes a campaign active or inactive, and saves a change only after the
 * confirmation. The new value goes from the switch through the save callback to CacToolApi, and a
 * successful save asks the surrounding list to reload.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { CampaignPermission } from '../shell/api/staff-permissions';
import { CacToolApi } from './cac-tool.api';
import type { Campaign } from './campaign';

/** Starts and stops the e-mails, once that is confirmed. */
@Component({
  selector: 'campaign-status-switch',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSwitchComponent, SaveAtOnceDirective],
  template: `
    <pickline-switch [isLocked]="isLocked" [isOn]="campaign().is_active" [saveAtOnce]="save"
      ><span class="visually-hidden">{{ campaign().name }}</span></pickline-switch
    >
  `,
  styles: `
    pickline-switch {
      margin-bottom: 0;
    }
  `,
})
export class CampaignStatusSwitchComponent {
  readonly campaign = input.required<Campaign>();

  private readonly cacToolApi = inject(CacToolApi);
  private readonly confirmAction = inject(ConfirmActionService);
  /**
   * Optional, so that the switch also works where nothing provides the service; the reload event
   * is then skipped.
   */
  private readonly events = inject(ActionEventService, { optional: true });

  protected readonly isLocked = !CampaignPermission.manage(inject(UserService).user().role);
  /**
   * An arrow function, because the template passes it on as a value and it still needs this
   * component as its "this".
   */
  protected readonly save = async (is_active: boolean): Promise<unknown> => {
    const { id, name } = this.campaign();
    const isSaved = await this.confirmAction.run({
      ...confirmDefaults,
      subject: name,
      // The request is wrapped in a function, so it isn't sent while the options are being put
      // together.
      send: () => this.cacToolApi.update(id, { is_active }),
    });
    if (isSaved) this.events?.action$.next({ type: 'reload' });
    return isSaved;
  };
}

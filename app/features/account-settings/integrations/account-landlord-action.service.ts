/*
 * Asks for confirmation before it turns Zillow Group syndication on or off for the account. Both
 * public methods hand a dialog setup with a send callback to ConfirmActionService, and both
 * callbacks end in the same private update, with true or false. Neither method returns the outcome
 * to its caller.
 */
import { Injectable, inject } from '@angular/core';
import { InfoType } from '@app/ui/display/info-type.options';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { AccountSettingsActionService } from '../api/account-settings-action.service';

const { btnCancelTitle } = confirmDefaults;

@Injectable({ providedIn: 'root' })
export class AccountLandlordActionService {
  private readonly actionService = inject(AccountSettingsActionService);
  private readonly confirmAction = inject(ConfirmActionService);

  enableZillowGroup(): void {
    void this.confirmAction.run({
      btnCancelTitle,
      type: InfoType.Success,
      title: $localize`Enable posting listings to Zillow Group`,
      btnConfirmTitle: $localize`Enable`,
      btnConfirmColor: 'primary',
      description: $localize`Are you sure you want to enable posting listings to Zillow Group? Once enabled, all active listings shared to the Free ILS will be automatically syndicated to Zillow Group. Make sure to select the Free ILS option when creating a listing in order to have it syndicated to Zillow group.`,
      // Wrapped in a function, so that opening the dialog does not itself write the setting.
      send: () => this.setZillow(true),
    });
  }

  disableZillowGroup(): void {
    void this.confirmAction.run({
      btnCancelTitle,
      title: $localize`Disable posting listings to Zillow Group`,
      btnConfirmTitle: $localize`Disable`,
      description: $localize`You are about to disable Zillow Group listings syndication. Are you sure you want to proceed?`,
      send: () => this.setZillow(false),
    });
  }

  private setZillow(enabled: boolean): Promise<unknown> {
    // The same path that the Zillow section reads from the user's settings to choose its button,
    // so both have to change together.
    return this.actionService.update({ settings: { listings: { ils_syndication: { zillow: { enabled } } } } });
  }
}

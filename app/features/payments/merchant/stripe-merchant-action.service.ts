/*
 * Activates, deactivates or deletes the Stripe account of the landlord, after a question. The
 * three public methods only describe the question and the request; run() asks, sends and then has
 * the user loaded again.
 */
import { Injectable, inject } from '@angular/core';
import { UserStateService } from '@app/core/user/user-state.service';
import { ConfirmActionService, type ConfirmedAction } from '@app/ui/patterns/actions/confirm-action.service';
import type { StripeMerchant } from '../api/stripe-merchant';
import { StripeMerchantApi } from '../api/stripe-merchant.api';

/** Each asks first, and gives nothing when the landlord has thought better of it. */
@Injectable({ providedIn: 'root' })
export class StripeMerchantActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly stripeMerchantApi = inject(StripeMerchantApi);
  private readonly userStateService = inject(UserStateService);

  /**
   * Serves the first setup as well, when the merchant holds what was just typed.
   */
  activate(merchant: Partial<StripeMerchant>): Promise<StripeMerchant | undefined> {
    return this.run({
      description: $localize`Are you sure you want to activate Stripe for your account?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      btnConfirmColor: 'primary',
      // The flag comes after the spread, so it wins over the one that the merchant brings along.
      send: () => this.stripeMerchantApi.update({ ...merchant, enabled: true }),
    });
  }

  deactivate(merchant: Partial<StripeMerchant>): Promise<StripeMerchant | undefined> {
    return this.run({
      description: $localize`Are you sure you want to temporarily deactivate Stripe for your account?`,
      send: () => this.stripeMerchantApi.update({ ...merchant, enabled: false }),
    });
  }

  async delete(): Promise<boolean> {
    const description = $localize`Are you sure you want to permanently delete Stripe from your account?`;
    // Whatever the request answers, null included, counts as deleted. Only undefined, which run()
    // gives for a question that was declined, turns into false.
    return (await this.run({ description, btnConfirmTitle: $localize`Delete`, send: () => this.stripeMerchantApi.delete() })) !== undefined;
  }

  private async run<Answer>(action: ConfirmedAction<Answer>): Promise<Answer | undefined> {
    // The answer comes wrapped, so an empty answer can still be told from a question that was
    // declined.
    const done = await this.confirmAction.run(action);
    if (!done) return undefined;
    // Other pages know it from the account. Nobody waits for that.
    void this.userStateService.refreshUserData().catch(() => undefined);
    return done.answer;
  }
}

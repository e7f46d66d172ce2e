/*
 * Draws the header, tabs and footer around a tab of the affiliate pages, which comes in as
 * projected content. Everything turns on one value, the affiliate of the current user: with it the
 * tabs, the content and the footer appear, without it a panel that offers activation. Activating
 * and inviting go through DialogActionService with a text for success, while the terms are merely
 * opened. Each dialog is imported only when its button is pressed, which keeps it out of the code
 * that the page loads first.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { UserService } from '@app/core/user/user.service';
import { SettingsHeaderComponent } from '@app/features/settings/shared/settings-header.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { AffiliateRoute } from '../api/affiliate';
import { affiliateHelp } from '../api/affiliate-help';

/** The frame of all tabs. Whoever doesn't take part yet is invited to. */
@Component({
  selector: 'affiliate-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, LinkDirective, SettingsHeaderComponent, SupportSiteUrlDirective, TabLinkDirective, TabsComponent],
  template: `
    <settings-header heading="Affiliate program" i18n-heading [crumb]="name()">
      @if (affiliate() && mayInvite()) {
        <button btn data-test="invite-to-sign-up" i18n icon="ri-add-line" type="button" (click)="invite()">Invite to sign up</button>
      }
    </settings-header>
    @if (affiliate()) {
      <tabs>
        <a data-test="promotions-balance-tab" i18n [tabLink]="routes.PromotionsAndBalance">Promotions & Balance</a>
        <a data-test="referrals-tab" i18n [tabLink]="routes.Referrals">Referrals</a>
        <a data-test="payout-history-tab" i18n [tabLink]="routes.PayoutHistory">Payout History</a>
      </tabs>
      <ng-content />
      <footer>
        {{ title }} <ng-container i18n>Affiliate Program</ng-container>&ngsp;
        <button data-test="terms" i18n link type="button" (click)="openTerms()">Terms & Conditions</button>
      </footer>
    } @else {
      <section class="m-panel-main-shadow" data-test="not-active">
        <h2 i18n>Receive a bonus with the Affiliate Program</h2>
        <p>
          <ng-container i18n
            >The {{ title }} affiliate program allows you (the affiliate) to receive a bonus for promoting the {{ title }} service to other
            users.</ng-container
          >&ngsp;
          <a data-test="affiliate-learn-more" i18n link [supportSiteUrl]="help.HOW_ACTIVATE">Learn more</a>
        </p>
        <button btn data-test="activate-btn" i18n type="button" (click)="activate()">Activate</button>
      </section>
    }
  `,
  styles: `
    tabs,
    footer {
      display: block;
      margin-block: var(--space-4);
    }

    @media (min-width: 768px) {
      tabs {
        --tabs-inset: 0;
      }
    }

    section {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
      padding: var(--space-6);
    }
  `,
})
export class AffiliateLayoutComponent {
  /** Of the tab, in the trail. */
  readonly name = input.required<string>();
  /**
   * Off unless a tab asks for it. Even then the button needs an affiliate account, so whoever
   * hasn't activated yet never sees it.
   */
  readonly mayInvite = input(false);

  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  /**
   * Has to stand above help, which reads the user while the fields are being set, in the order in
   * which they are written.
   */
  private readonly userService = inject(UserService);

  protected readonly routes = AffiliateRoute;
  protected readonly title = window.company.title;
  /**
   * Worked out once from the role at creation. Unlike affiliate below, it doesn't follow a later
   * change of the user.
   */
  protected readonly help = affiliateHelp(this.userService.user().role);
  /**
   * Follows the user signal: as soon as the user carries an affiliate, the panel gives way to the
   * tabs without a reload.
   */
  protected readonly affiliate = computed(() => this.userService.user().affiliate);

  protected activate(): Promise<boolean> {
    // The promise itself is handed on, not awaited, so loading starts with the click and
    // DialogActionService deals with the waiting.
    const dialog = import('../dialogs/affiliate-activate-modal.component').then((file) => file.AffiliateActivateModalComponent);
    return this.dialogAction.run(dialog, undefined, $localize`The Affiliate Program has been activated`);
  }

  /**
   * Works as activate does, with another dialog and message. The text leaves the number of invited
   * people open, since it is fixed before the dialog has been filled in.
   */
  protected invite(): Promise<boolean> {
    const dialog = import('../dialogs/affiliate-invite-modal.component').then((file) => file.AffiliateInviteModalComponent);
    return this.dialogAction.run(dialog, undefined, $localize`An invitation has been sent to your referral(s)`);
  }

  /**
   * Uses the modal service directly, as reading the terms changes nothing and there is no success
   * to report.
   */
  protected async openTerms(): Promise<void> {
    await this.modalService.ask(
      import('../dialogs/affiliate-terms-modal.component').then((file) => file.AffiliateTermsModalComponent),
      undefined,
    );
  }
}

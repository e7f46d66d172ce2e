/*
 * Turns the listing website on and off with one switch. The switch follows settings through an
 * effect, and a change made by the landlord goes from valueChanges to activate or deactivate. The
 * field shown holds the state that the switch was last given or has already acted on, so that an
 * event without a new value isn't taken for a wish. Turning on is sent at once, turning off is
 * confirmed first; when activation fails or the question is declined, show puts the switch back.
 */
import { ChangeDetectionStrategy, Component, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { WebsiteConfig } from '../../api/website-config';
import { WebsiteSettingsSection } from '../website-settings-section';

/** Opens and closes the site. */
@Component({
  selector: 'website-activation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, ExplanationBannerModule, LinkDirective, PicklineFormsModule, SettingsModule, SupportSiteUrlDirective],
  template: `
    <div class="m-panel-main-shadow">
      <settings-fieldset>
        <settings-fieldset-header>
          <settings-fieldset-title data-test="listing-website-title">
            <ng-container i18n>Listing website</ng-container>&ngsp;
            @if (settings().is_active) {
              <badge color="primary" data-test="status" i18n>Active</badge>
            } @else {
              <badge data-test="status" i18n>Not active</badge>
            }
          </settings-fieldset-title>
          <settings-fieldset-description>
            <ng-container i18n>
              Use your free landlord website to market vacant rentals and receive inquiries from the prospective tenants, as well as
              showcase your company.
            </ng-container>
            <a data-test="listing-website-link" i18n link [supportSiteUrl]="article">Learn more</a>
          </settings-fieldset-description>
        </settings-fieldset-header>
        <settings-fieldset-body>
          <pickline-switch data-test="activate-listing-switcher" i18n [formControl]="form.controls.is_active">
            Activate the Listing Website
          </pickline-switch>
          @if (!settings().is_active) {
            <explanation-banner data-test="inactive" type="warning">
              <explanation-banner-description i18n>
                Activate your Listing Website above to be able to list units and have them publicly accessible.
              </explanation-banner-description>
            </explanation-banner>
          }
        </settings-fieldset-body>
      </settings-fieldset>
    </div>
  `,
  styles: `
    .m-panel-main-shadow {
      padding: var(--space-5);
    }

    badge {
      vertical-align: middle;
    }

    explanation-banner {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class WebsiteActivationComponent extends WebsiteSettingsSection {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly notifyService = inject(NotifyService);
  protected readonly article = WebsiteConfig.articleUrls.FAQ_WEBSITE;
  /**
   * Off until the effect has brought the stored state. shown starts at false as well, so the two
   * agree from the beginning.
   */
  protected readonly form = new FormGroup({ is_active: new FormControl(false, { nonNullable: true }) });

  /**
   * Compared with each event of the switch. While it is false, switching on brings true, which
   * differs, so shown becomes true and activate runs; a second event with true is then dropped.
   */
  private shown = false;

  constructor() {
    super();
    // Runs again when settings changes, also after a write that has been read back, so the switch
    // ends up on what the host has.
    effect(() => this.show(this.settings().is_active));
    // takeUntilDestroyed without an argument needs an injection context, so the subscription has
    // to be made in the constructor.
    this.form.controls.is_active.valueChanges.pipe(takeUntilDestroyed()).subscribe((isActive) => {
      // A field also speaks when it is enabled, even while its question stands open.
      if (isActive === this.shown) return;
      // Noted before the request or the question begins. Both take time, and a repeated event in
      // between would otherwise start a second one.
      this.shown = isActive;
      void (isActive ? this.activate() : this.deactivate());
    });
  }

  /**
   * shown is set first and emitEvent is off, so putting the switch back doesn't look like a choice
   * of the landlord and can't start activate or deactivate again.
   */
  private show(isActive: boolean): void {
    this.shown = isActive;
    this.form.setValue({ is_active: isActive }, { emitEvent: false });
  }

  private async activate(): Promise<void> {
    try {
      // Comes back after the site has been saved and a new reading has been tried, so when that
      // reading works the notice follows the refreshed settings.
      await this.websiteSettingsService.activate();
      this.notifyService.success($localize`Changes have been saved`);
    } catch (error) {
      // Stands before ignoreFailedRequest, so that the switch is back at off even if that call
      // throws.
      this.show(false);
      ignoreFailedRequest(error);
    }
  }

  /**
   * The switch already stands at off while the question is open, and shown is false. A refusal
   * therefore has to set both back to true, which show does in one step.
   */
  private async deactivate(): Promise<void> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to deactivate listing website`,
      description: $localize`Are you sure you would like to deactivate the listing website? All of the active listings will be unlisted.`,
      btnConfirmTitle: $localize`Yes, I’m sure`,
      // Passed as a function, so the request starts when confirmAction calls it and not while the
      // question is being put together.
      send: () => this.websiteSettingsService.deactivate(),
    });
    if (!done) this.show(true);
  }
}

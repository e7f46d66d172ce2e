/*
 * Shows the closing dialog of the verification wizard: a confirmation, a link to the home view and
 * a link to the settings. The settings link stands twice in the template, under opposite tests of
 * one flag, so exactly one copy is there at a time: in the footer on mobile, among the actions
 * elsewhere. A change to one copy has to be made in the other too.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MediaService } from '@app/ui/services/viewport/media.service';

@Component({
  selector: 'verification-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n>
        You have successfully submitted your verification. We will contact you if we have additional questions.
      </well-done-description>
      <well-done-actions>
        <a wellDoneLink data-test="back-dashboard" i18n [routerLink]="home">Back to dashboard</a>
        @if (!isMobile()) {
          <a btn data-test="go-to-settings" i18n [routerLink]="settings">Go to settings</a>
        }
      </well-done-actions>
      @if (isMobile()) {
        <well-done-modal-footer><a btn data-test="go-to-settings" i18n [routerLink]="settings">Go to settings</a></well-done-modal-footer>
      }
    </well-done-modal>
  `,
})
export class VerificationWellDoneModalComponent extends ModalBase {
  protected readonly home = HomeRoute.View;
  protected readonly settings = SettingsRoute.Main;
  /**
   * The function is kept here, not its result, so the template asks again whenever it is checked.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
}

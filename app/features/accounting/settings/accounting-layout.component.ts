import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** The frame of a page with accounting settings, which are its content, one below the other. */
@Component({
  selector: 'accounting-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BackBtnComponent, HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent, RouterLinkDirective],
  host: { 'data-test': 'settings-accounting-layout' },
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="settingsLink"></a>
        }
        <header-page-title>{{ heading() }}</header-page-title>
      </header-page-left>
    </header-page>
    <div class="m-panel-main-shadow settings-sections"><ng-content /></div>
  `,
})
export class AccountingLayoutComponent {
  readonly heading = input.required<string>();

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly settingsLink = SettingsRoute.List;
}

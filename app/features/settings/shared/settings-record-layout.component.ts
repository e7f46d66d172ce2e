import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, type TemplateRef, contentChild, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { PermissionPlaceholderComponent } from '@app/ui/permissions/permission-placeholder.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { SettingsRoute } from '../api/settings-route';

/** The frame of settings that are read at once and stand in several tabs. The template `#record` gets them: `<ng-template #record let-settings>`. */
@Component({
  selector: 'settings-record-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    NgTemplateOutlet,
    PermissionPlaceholderComponent,
    RecordFailureComponent,
    RouterLinkDirective,
  ],
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile() || back()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="back() ?? settingsLink"></a>
        }
        <header-page-title>{{ heading() }}</header-page-title>
      </header-page-left>
    </header-page>
    <div class="tabs"><ng-content select="tabs" /></div>
    @if (isForbidden()) {
      <permission-placeholder />
    } @else if (page().record(); as settings) {
      @if (isReadOnly()) {
        <explanation-message>
          <explanation-message-description i18n>
            You can look at these settings, but not change them. Please contact the main account administrator for details.
          </explanation-message-description>
        </explanation-message>
      }
      <ng-container [ngTemplateOutlet]="content()" [ngTemplateOutletContext]="{ $implicit: settings }" />
    } @else if (page().hasFailed()) {
      <record-failure [page]="page()" />
    } @else {
      <div aria-busy="true" class="m-panel-main-shadow view-skeleton skeleton-animation"></div>
    }
  `,
  styles: `
    .tabs {
      margin-bottom: var(--space-4);
    }

    explanation-message {
      display: block;
      margin-bottom: var(--space-4);
    }

    .view-skeleton {
      min-height: 320px;
    }
  `,
})
export class SettingsRecordLayoutComponent implements OnInit {
  readonly heading = input.required<string>();
  /** Of the tab, in the trail. */
  readonly name = input.required<string>();
  readonly page = input.required<RecordPage<object>>();
  /** The user may not look at them. */
  readonly isForbidden = input(false);
  /** The user may only look at them. */
  readonly isReadOnly = input(false);
  /** The page that has led here, if it isn't that of all settings. */
  readonly back = input<string>();

  private readonly breadcrumbService = inject(BreadcrumbService);
  protected readonly content = contentChild.required<TemplateRef<unknown>>('record');
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly settingsLink = SettingsRoute.List;

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb($localize`Settings`, this.settingsLink);
    this.breadcrumbService.addCrumb(this.name());
  }
}

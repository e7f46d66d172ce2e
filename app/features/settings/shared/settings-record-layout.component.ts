import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, contentChild, input } from '@angular/core';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { PermissionPlaceholderComponent } from '@app/ui/permissions/permission-placeholder.component';
import { SettingsHeaderComponent } from './settings-header.component';

/** The frame of settings that are read at once and stand in several tabs. The template `#record` gets them: `<ng-template #record let-settings>`. */
@Component({
  selector: 'settings-record-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    NgTemplateOutlet,
    PermissionPlaceholderComponent,
    RecordFailureComponent,
    SettingsHeaderComponent,
  ],
  template: `
    <settings-header [back]="back()" [crumb]="name()" [heading]="heading()" />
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
export class SettingsRecordLayoutComponent {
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

  protected readonly content = contentChild.required<TemplateRef<unknown>>('record');
}

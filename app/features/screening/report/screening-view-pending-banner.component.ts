/*
 * Shows a progress banner for a screening request, with its package title, status, a text on what
 * is happening and a line with a date. status() is the center: the explanation and the wording of
 * the date line both derive from it. Whether the process explanation replaces the plain text is
 * decided from the request itself. Buttons come from the parent as a projected template, which is
 * rendered inside the banner's action slot.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, computed, contentChild, inject, input } from '@angular/core';
import {
  BannerActionDirective,
  BannerDescriptionDirective,
  BannerExtraContentDirective,
  BannerTitleDirective,
} from '@app/ui/display/banners/banner-slots';
import { BannerComponent } from '@app/ui/display/banners/banner.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { screeningPackageI18n } from '../api/screening-package-labels';
import { type ScreeningRequest, ScreeningStatus, ScreeningStatusVirtual } from '../api/screening-request';
import { screeningStatusWithExpiredEStatus } from '../api/screening-status-labels';
import { ScreeningStatusHelper } from '../api/screening-status.helper';
import { ScreeningReportHelper } from '../api/screening-report.helper';
import { ScreeningStatusWithExpiredPipe } from '../api/screening.pipes';
import { ScreeningViewProcessExplanationComponent } from './screening-view-process-explanation.component';

/** Of a request without a report: how far it is. `<ng-template #action>` holds what can be done about it. */
@Component({
  selector: 'screening-view-pending-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BannerActionDirective,
    BannerComponent,
    BannerDescriptionDirective,
    BannerExtraContentDirective,
    BannerTitleDirective,
    EStatusComponent,
    NgTemplateOutlet,
    ScreeningViewProcessExplanationComponent,
  ],
  template: `
    <banner type="progress">
      <banner-title>
        {{ title() }}
        <e-status isIcon [options]="statuses" [status]="status()" />
      </banner-title>
      <banner-description>
        @if (isExplained()) {
          <screening-view-process-explanation />
        } @else {
          {{ explanation() }}
        }
      </banner-description>
      <banner-extra-content>{{ dateLine() }}</banner-extra-content>
      @if (action(); as template) {
        <banner-action align="horizontal"><ng-container [ngTemplateOutlet]="template" /></banner-action>
      }
    </banner>
  `,
  styles: `
    banner-title {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
    }
  `,
})
export class ScreeningViewPendingBannerComponent {
  readonly screening = input.required<ScreeningRequest>();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Undefined when the parent projects no template with this reference, and the action slot is
   * then left out altogether.
   */
  protected readonly action = contentChild<TemplateRef<unknown>>('action');
  /**
   * The options that e-status is given to display status() with, the same table that
   * ScreeningViewMainComponent uses.
   */
  protected readonly statuses = screeningStatusWithExpiredEStatus;
  /**
   * The status may be a virtual one such as Expired, which is why it is taken from the pipe's
   * getStatus() and not read off the request.
   */
  protected readonly status = computed(() => ScreeningStatusWithExpiredPipe.getStatus(this.screening()));
  protected readonly title = computed(() => screeningPackageI18n[this.screening().package_type]);
  /**
   * Read only while isExplained() is false. Otherwise the banner holds the process explanation
   * component, and this signal is not even computed.
   */
  protected readonly explanation = computed(() => ScreeningStatusHelper.getTooltip(this.status()));
  protected readonly isExplained = computed(() => ScreeningReportHelper.isProcessExplanationVisible(this.screening()));

  /**
   * The status picks the wording, and the first match wins: a request to the tenant, then an
   * expired one, then one that isReady() accepts. Whatever is left reads "Submitted on". The
   * sentences are kept whole, each with a placeholder named date, so that a translation can put
   * the date where its grammar wants it.
   */
  protected readonly dateLine = computed(() => {
    const { created_at, expires_at } = this.screening();
    const status = this.status();
    const date = this.dateFormatService.format(expires_at ?? created_at, 'date');
    if (status === ScreeningStatus.RequestedTenant) return $localize`Requested on ${date}:date:`;
    if (status === ScreeningStatusVirtual.Expired) return $localize`Expired on ${date}:date:`;
    return ScreeningStatusHelper.isReady(status) ? $localize`Expires on ${date}:date:` : $localize`Submitted on ${date}:date:`;
  });
}

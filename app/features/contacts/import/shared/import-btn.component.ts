/*
 * Shows a link to an import if the navigation has that page open, and disables it with a tooltip
 * when the user may not import now. One computed text, `refusal`, drives both: if there is one,
 * the link is disabled and the tooltip shows it. The tooltip sits on a span around the link, not
 * on the disabled link itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { importForbidReasonI18n } from '../api/import-labels';

/** Leads from a list to the import of its records, once there is such a page. It says why nothing can be imported now. */
@Component({
  selector: 'import-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, RouterLinkDirective, TooltipDirective],
  template: `
    @if (isOpen()) {
      <span data-test="import-button-tooltip" [tooltip]="refusal()" [tooltipDisabled]="!refusal()">
        <a btn-default data-test="import" icon="ri-upload-2-line" [disabled]="!!refusal()" [routerLink]="link()" i18n>Import</a>
      </span>
    }
  `,
  styles: `
    /* Nobody has spreadsheets on a phone, whose header is short of room. */
    @media (max-width: 767.98px) {
      :host-context(.header-page) {
        display: none;
      }
    }
  `,
})
export class ImportBtnComponent {
  /**
   * Serves both as the target of the link and as the route that the navigation is asked about.
   */
  readonly link = input.required<string>();
  readonly hasPermission = input.required<boolean>();
  /** As the list tells it. */
  readonly forbidReason = input<string | null>();

  private readonly navigationService = inject(NavigationService);
  protected readonly isOpen = computed(() => this.navigationService.isOpen({ route: this.link() }));
  /**
   * A missing permission comes before the reason from the list. Without a reason, or with one that
   * has no label, the result is undefined and the link stays enabled.
   */
  protected readonly refusal = computed(() => {
    // Widened to any string, since `forbidReason` is not bound to the enum.
    const reasons: Partial<Record<string, string>> = importForbidReasonI18n;
    return this.hasPermission() ? reasons[this.forbidReason() ?? ''] : PERMISSION_TOOLTIP;
  });
}

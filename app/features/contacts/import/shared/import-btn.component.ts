import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { importForbidReasonI18n } from '../api/import-labels';

/** Leads from a list to the import of its records, once there is such a page. It says why nothing can be imported now. */
@Component({
  selector: 'import-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnIconDirective, RouterLinkDirective, TooltipDirective],
  template: `
    @if (isOpen()) {
      <span data-test="import-button-tooltip" [tooltip]="refusal()" [tooltipDisabled]="!refusal()">
        @if (isMobile()) {
          <a
            btn-icon
            color="neutral"
            data-test="import"
            i18n-title
            icon="ri-upload-2-line"
            title="Import"
            transparent
            [disabled]="!!refusal()"
            [routerLink]="link()"
          ></a>
        } @else {
          <a btn-default data-test="import" i18n [disabled]="!!refusal()" [routerLink]="link()">Import</a>
        }
      </span>
    }
  `,
})
export class ImportBtnComponent {
  readonly link = input.required<string>();
  readonly hasPermission = input.required<boolean>();
  /** As the list tells it. */
  readonly forbidReason = input<string | null>();

  private readonly navigationService = inject(NavigationService);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly isOpen = computed(() => this.navigationService.isOpen({ route: this.link() }));
  protected readonly refusal = computed(() => {
    const reasons: Partial<Record<string, string>> = importForbidReasonI18n;
    return this.hasPermission() ? reasons[this.forbidReason() ?? ''] : PERMISSION_TOOLTIP;
  });
}

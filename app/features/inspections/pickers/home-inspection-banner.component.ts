/*
 * Shows a tenant a warning banner about one inspection, with the sender's name, the date by which
 * it is due and a button to start. The item comes from the parent, which also decides whether a
 * banner is due, as status and type are not checked here. Text and link both follow the item when
 * it is replaced.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { InspectionItem } from '../api/inspection';
import { InspectionRoute } from '../api/inspection-route';

/** A landlord waits for this move-in inspection. */
@Component({
  selector: 'home-inspection-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, DateFormatPipe, ExplanationBannerModule, RouterLinkDirective],
  template: `
    @let shown = item();
    <explanation-banner class="is-request" type="warning">
      <explanation-banner-description i18n>
        You received an inspection request from your landlord <b>{{ shown.inspection.sender?.name }}</b>. Please follow the inspection
        checklist and record the condition of your rental property upon move-in. Complete your inspection by
        <b>{{ shown.expired_at | dateFormat: 'date' }}</b>.
      </explanation-banner-description>
      <explanation-banner-actions>
        <a btn-default data-test="start-inspection-from-banner" i18n size="sm" [routerLink]="link()">Start inspection</a>
      </explanation-banner-actions>
    </explanation-banner>
  `,
  styles: `
    b {
      white-space: nowrap;
    }
  `,
})
export class HomeInspectionBannerComponent {
  /**
   * An item without a sender leaves the name blank, as Angular prints undefined as empty text.
   */
  readonly item = input.required<InspectionItem>();

  /**
   * Computed, so the address is built again only after the item has changed.
   */
  protected readonly link = computed(() => InspectionRoute.View(this.item().id, this.item().type));
}

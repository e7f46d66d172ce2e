import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { AccordionModule } from '@app/ui/display/accordion/accordion.module';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';

/** When somebody answers, and on which number. */
@Component({
  selector: 'ticket-view-support-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccordionModule, ImageUrlPipe, PhoneComponent],
  host: { class: 'm-panel-main-shadow' },
  template: `
    <accordion-group>
      <accordion-header>
        <span>
          <i aria-hidden="true" class="ri-time-line"></i>&ngsp;<ng-container i18n>Support hours</ng-container>
          <small i18n>Details</small>
        </span>
        <accordion-icon />
      </accordion-header>
      <accordion-content>
        <img alt="Support logo" height="128" i18n-alt width="128" [src]="'shared/feedback/support.svg' | imageUrl" />
        <p>
          <b i18n> Note that support tickets are reviewed Monday through Friday from 8:00 a.m. to 5:00 p.m. CST, except for holidays </b>
        </p>
        @if (phone) {
          <p>
            <ng-container i18n>Phone Support</ng-container><br />
            <phone data-test="support-phone" link-contact [value]="phone" />
          </p>
        }
      </accordion-content>
    </accordion-group>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4) var(--space-5);
    }

    accordion-header {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }

    small {
      display: block;
      color: var(--muted);
    }

    img {
      display: block;
      margin: var(--space-3) auto;
    }

    p {
      margin-bottom: var(--space-3);
    }

    b {
      font-weight: 600;
    }
  `,
})
export class TicketViewSupportSectionComponent {
  protected readonly phone = inject(AppConfigService).supportPhone;
}

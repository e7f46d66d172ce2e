/*
 * Shows one agreement in a row: number, manager, dates, property count and status. Whether this
 * owner still has to sign decides the rest. If so, the link invites to review and sign; if not, it
 * reads "View", and the first attached file is offered as a PDF when there is one. Everything
 * derives from the one input, so a new record updates the whole row.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { AgreementHelper } from '@app/features/agreements/api/agreement-helper';
import { OwnerAgreementRoute } from '@app/features/agreements/api/agreement-route';
import type { OwnerAgreementRecord } from '@app/features/agreements/api/owner-agreement-record';
import { agreementEStatus } from '@app/features/contacts/owner/api/owner-labels';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';

/** One of the owner's agreements, with its paper once everybody has signed. */
@Component({
  selector: 'home-agreement-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, EStatusComponent, LinkDirective, RouterLinkDirective],
  template: `
    @let item = agreement();
    <div class="about">
      <strong i18n>Agreement #{{ item.number }}</strong>
      <small
        >{{ item.user.name }} · {{ item.start_date | dateFormat: 'date' }} - {{ item.end_date | dateFormat: 'date' }} · {{ count() }}</small
      >
    </div>
    <e-status isIcon [options]="statuses" [status]="item.status" />
    @if (!mustSign()) {
      @for (file of item.files.slice(0, 1); track file.id) {
        <a i18n link rel="noopener" target="_blank" [href]="file.file_url">Open PDF</a>
      }
    }
    <a link [routerLink]="link()"
      >{{ mustSign() ? signText : viewText }}<span class="visually-hidden"> #{{ item.number }}</span></a
    >
  `,
  styleUrl: '../../rentals/home/home-card.css',
})
export class HomeAgreementCardComponent {
  readonly agreement = input.required<Model<OwnerAgreementRecord>>();

  protected readonly statuses = agreementEStatus;
  protected readonly signText = $localize`Review & sign`;
  protected readonly viewText = $localize`View`;
  /**
   * Two conditions: the agreement is in a signing status, and this owner has not signed. An owner
   * who signed while others still have to gets "View", although the status is the same.
   */
  protected readonly mustSign = computed(
    () => AgreementHelper.isSignatureStatus(this.agreement().status) && !this.agreement().meta.is_signed,
  );
  protected readonly link = computed(() => OwnerAgreementRoute.View(this.agreement().id));
  protected readonly count = computed(() => {
    const { properties_count: count } = this.agreement().meta;
    // One whole message per case, so that translators needn't assemble a plural. `:count:` names
    // the placeholder and isn't shown: 3 gives "3 properties", and 0 takes the plural too.
    return count === 1 ? $localize`1 property` : $localize`${count}:count: properties`;
  });
}

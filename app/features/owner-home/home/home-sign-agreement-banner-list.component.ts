/*
 * Asks for the owner's agreements in status Signature, drops those this owner has signed already,
 * and shows a banner with a link for each one left. The request narrows by status, and the rest is
 * sorted out here by meta.is_signed. The host is hidden while there is neither a banner nor a
 * failure, so an empty list takes no room. The page around it reads isAnswered, which turns true
 * with the first items, even an empty list, or with a failure.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { OwnerAgreementRoute } from '@app/features/agreements/api/agreement-route';
import { OwnerAgreementEvent } from '@app/features/agreements/api/owner-agreement-event';
import { OwnerPortalAgreementApi } from '@app/features/agreements/api/owner-portal-agreement.api';
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { ListPage } from '@app/ui/patterns/list/list-page';

/** Agreements that wait for the owner's own signature. */
@Component({
  selector: 'home-sign-agreement-banner-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ExplanationBannerModule, LinkDirective, RouterLinkDirective],
  template: `
    @if (list.hasFailed()) {
      <p role="status">
        <ng-container i18n>Your invitations to sign could not be loaded.</ng-container>
        <button i18n link type="button" (click)="list.reload()">Try again</button>
      </p>
    }
    @for (agreement of agreements(); track agreement.id) {
      <explanation-banner class="is-request" type="warning">
        <explanation-banner-description data-test="banner-description" i18n>
          {{ agreement.user.name }} has sent {{ user().name }} an invitation to sign the property management agreement #{{
            agreement.number
          }}.
        </explanation-banner-description>
        <explanation-banner-actions>
          <a btn-default data-test="banner-action" i18n size="sm" [routerLink]="linkTo(agreement.id)">Review & sign</a>
        </explanation-banner-actions>
      </explanation-banner>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
    }

    p {
      display: flex;
      gap: var(--space-2);
      margin: 0;
    }
  `,
  host: { '[hidden]': '!agreements().length && !list.hasFailed()' },
})
export class HomeSignAgreementBannerListComponent {
  protected readonly user = inject(UserService).user;
  /**
   * Called by the template with an agreement's id, so this is the route builder itself and not a
   * finished link.
   */
  protected readonly linkTo = OwnerAgreementRoute.View;
  private readonly agreementApi = inject(OwnerPortalAgreementApi);
  /**
   * An OwnerAgreementEvent.Changed is what this list follows, so a signature given elsewhere can
   * take its banner away.
   */
  protected readonly list = new ListPage({
    appends: true,
    follows: OwnerAgreementEvent.Changed,
    // Both includes are needed: user.name stands in the banner's text, and meta.is_signed decides
    // below whether there is a banner at all.
    load: ({ custom }) =>
      this.agreementApi.getList({ custom, include: ['user', 'meta'], filter: { statuses: [AgreementStatus.Signature] } }),
  });
  /** What stands below would move otherwise. */
  readonly isAnswered = computed(() => !!this.list.items() || this.list.hasFailed());
  /**
   * With three agreements in status Signature, one of them signed by this owner, two banners are
   * left. Before the first answer there are no items, and the fallback to an empty array keeps the
   * template's loop and the host's length check working.
   */
  protected readonly agreements = computed(() => this.list.items()?.filter(({ meta }) => !meta.is_signed) ?? []);
}

import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UrlService } from '@app/core/router/url.service';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { TenantActionService } from '@app/features/contacts/tenant/shared/tenant-action.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { OnBoardingStatisticEntryName, type OnBoardingStatisticStep } from '../api/on-boarding-statistic';
import { widgetSteps } from './widget-steps';

/** One thing to do, with a drawing. */
@Component({
  selector: 'on-boarding-widget-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, RouterLinkDirective],
  template: `
    @let shown = card();
    <img height="130" width="130" [alt]="shown.alt" [src]="image()" />
    <div>
      <h3 [attr.data-test]="shown.prefix + '-step-title'">{{ text().title }}</h3>
      <p [attr.data-test]="shown.prefix + '-step-description'">{{ text().description }}</p>
      @if (!step().is_passed) {
        <p class="time" [attr.data-test]="shown.prefix + '-step-time'">
          <i aria-hidden="true" class="ri-timer-line"></i> <ng-container i18n>Est. {{ shown.minutes }} min setup</ng-container>
        </p>
        @if (step().type === tenants) {
          <button btn i18n size="sm" type="button" [attr.data-test]="shown.prefix + '-get-started'" (click)="addTenant()">
            Get started
          </button>
        } @else {
          <a btn i18n size="sm" [attr.data-test]="shown.prefix + '-get-started'" [routerLink]="shown.link">Get started</a>
        }
      } @else if (!isLast()) {
        <button btn-default i18n size="sm" type="button" [attr.data-test]="shown.prefix + '-next-step'" (click)="nextStep.emit()">
          Next step
        </button>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-5);
      align-items: center;
    }

    img {
      flex: none;
    }

    h3 {
      font-size: var(--text-xl);
    }

    p {
      margin: var(--space-1) 0 var(--space-3);
    }

    .time {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    @media (max-width: 575.98px) {
      :host {
        flex-direction: column;
        text-align: center;
      }

      .time {
        justify-content: center;
      }
    }
  `,
})
export class OnBoardingWidgetStepComponent {
  readonly step = input.required<OnBoardingStatisticStep>();
  readonly isLast = input(false, { transform: booleanAttribute });
  readonly nextStep = output();

  private readonly tenantActionService = inject(TenantActionService);
  private readonly urlService = inject(UrlService);
  protected readonly tenants = OnBoardingStatisticEntryName.TenantContacts;
  private readonly steps = widgetSteps(inject(USER_ROLE_I18N), window.company.title);
  protected readonly card = computed(() => this.steps[this.step().type]);
  protected readonly text = computed(() => this.card()[this.step().is_passed ? 'passed' : 'open']);
  protected readonly image = computed(() => `/images/illustration/${this.card().image}${this.step().is_passed ? '-done' : ''}.svg`);

  /** The step is passed on the page of the new tenant. */
  protected async addTenant(): Promise<void> {
    const tenant = await this.tenantActionService.create();
    if (tenant) this.urlService.url(TenantRoute.View(tenant.id));
  }
}

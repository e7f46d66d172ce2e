/*
 * Introduces the tax form wizard in three illustrated steps and leads on to it. Whether the link
 * or a note about the missing right appears depends on `mayBegin`, which puts the wizard's own
 * conditions to the navigation service. While it is constructed, the component also sets the
 * breadcrumbs, as the page has no other code that would do so.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { ReportType } from '@app/features/reports/api/report-type';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';

/** What the wizard does, before anybody begins. */
@Component({
  selector: 'tax-form-intro',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ImageUrlPipe, RouterLinkDirective],
  template: `
    <h1>{{ title }}</h1>
    <p class="lead" i18n>Tell service pros and owners, and the tax office, what they have earned with you in a year.</p>
    <ol>
      @for (step of steps; track step.title) {
        <li>
          <img alt="" height="130" width="130" [attr.data-test]="step.title + '-image'" [src]="step.image | imageUrl" />
          <h2 [attr.data-test]="step.title">{{ step.title }}</h2>
          <p [attr.data-test]="step.title + '-description'">{{ step.description }}</p>
        </li>
      }
    </ol>
    @if (mayBegin()) {
      <a btn data-test="begin" i18n [routerLink]="wizard.route">Prepare forms</a>
    } @else {
      <p data-test="no-right" i18n>Forms are prepared by whoever may edit the accounting.</p>
    }
  `,
  styleUrl: '../../reports/shared/report-intro.css',
})
export class TaxFormIntroComponent {
  private readonly navigationService = inject(NavigationService);

  protected readonly title = reportTypeI18n[ReportType.TaxForm];
  /**
   * Section, action and flag are the same that the wizard's state in `tax-forms.states.ts` carries
   * for its guards. Change them together, or the link shows for people whom the guards judge by
   * other conditions. The template needs just the route of it.
   */
  protected readonly wizard = {
    route: ReportRoute.TaxFormWizard,
    section: PermissionSection.Accounting,
    action: PermissionAction.Edit,
    flag: FeatureFlagKey.ReportTaxForm,
  };
  /**
   * Asked within a computed, so the answer can follow the signals that `isOpen` reads, instead of
   * being fixed when the page is built.
   */
  protected readonly mayBegin = computed(() => this.navigationService.isOpen(this.wizard));
  protected readonly steps = [
    {
      title: $localize`We add it up`,
      description: $localize`The payments of the year are in your books already. You check the amounts.`,
      image: 'shared/reports/tax-form/step-1.svg',
    },
    {
      title: $localize`You complete it`,
      description: $localize`Taxpayer numbers and addresses are asked for once, and kept for the next year.`,
      image: 'shared/reports/tax-form/step-2.svg',
    },
    {
      title: $localize`Everybody has it`,
      description: $localize`Download the forms for the tax office, and send each recipient a copy.`,
      image: 'shared/reports/tax-form/step-3.svg',
    },
  ];

  constructor() {
    // `inject` works here because a constructor runs in an injection context. It would throw in a
    // method that is called later.
    const breadcrumbService = inject(BreadcrumbService);
    // From the outside in: first the list of reports with its route, then this page, which gets no
    // route.
    breadcrumbService.addLinkCrumb($localize`Reports`, ReportRoute.List);
    breadcrumbService.addLinkCrumb(this.title);
  }
}

/*
 * Turns the steps it is given into the rows of the sidebar checklist, together with a percentage
 * and a bar. What a row says and where it leads comes from the cards of WidgetStepsService, looked
 * up by the type of the step; steps that need more than a link go through StepActionService.
 * Everything is computed from signals, so a reloaded checklist updates the rows by itself.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { RouterStateService } from '@app/core/router/router-state.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { SidebarService } from '@app/shell/sidebar/sidebar.service';
import { OnBoardingStatisticEntryName, type OnBoardingStatisticStep, passedPercentage } from './api/on-boarding-statistic';
import { StepActionService } from './shared/step-action.service';
import { WidgetStepsService } from './shared/widget-steps.service';

const { TenantContacts, Verificaiton, OnlinePayments } = OnBoardingStatisticEntryName;

/** The checklist in the sidebar. */
@Component({
  selector: 'on-boarding-statistic-butler',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, RouterLinkDirective],
  templateUrl: './on-boarding-statistic-butler.component.html',
  styleUrl: './on-boarding-statistic-butler.component.css',
})
export class OnBoardingStatisticButlerComponent {
  readonly data = input.required<readonly OnBoardingStatisticStep[]>();

  private readonly hybridRouter = inject(HybridRouter);
  private readonly roles = inject(USER_ROLE_I18N);
  private readonly routerState = inject(RouterStateService);
  private readonly sidebarService = inject(SidebarService);
  private readonly userService = inject(UserService);
  private readonly widgetSteps = inject(WidgetStepsService).steps;
  protected readonly stepActionService = inject(StepActionService);

  protected readonly isSidebarOpen = this.sidebarService.isOpen;
  /** Closes with the sidebar. */
  protected readonly isOpen = linkedSignal({ source: this.isSidebarOpen, computation: () => false });
  protected readonly percentage = computed(() => passedPercentage(this.data()));
  /** The bar fills from its start. */
  protected readonly passed = computed(() =>
    this.data()
      .map((step) => step.is_passed)
      .sort((one, other) => Number(other) - Number(one)),
  );
  protected readonly steps = computed(() => {
    // Called for the dependency alone, its value is dropped: after a navigation the rows are
    // computed again, and with them the comparison with the current path.
    this.routerState.lastSuccessfulNavigation();
    const cards = this.widgetSteps();
    // In lower case, because it stands in the middle of a sentence.
    const tenant = this.roles[UserRole.Tenant].toLowerCase();
    // Only steps with a wording of their own are listed; the others, such as Leases, fall back to
    // the general one below.
    const actions: Partial<Record<OnBoardingStatisticEntryName, string>> = {
      [TenantContacts]: $localize`Add a ${tenant}:tenant:`,
      [Verificaiton]: $localize`Add your information`,
      [OnlinePayments]: $localize`Link a bank account`,
    };
    return this.data().map((step) => {
      const { alt, link } = cards[step.type];
      // A suspended user can start nothing, and a row that leads to the page already open has
      // nowhere to go. Path and link have to be equal to the letter for that.
      const isDisabled = !!this.userService.user().is_suspended || this.hybridRouter.path === link;
      // Being passed comes first: a verified landlord reads "Done", not "Add your information".
      const action = step.is_passed ? $localize`Done` : (actions[step.type] ?? $localize`Get started`);
      // Type and is_passed are carried along from the step; the title is the short name of the
      // card, not its longer heading.
      return { ...step, title: alt, action, link, isDisabled };
    });
  });
}

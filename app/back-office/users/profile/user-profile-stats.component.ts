/*
 * Puts together the page of one account: it loads the stats by the id and the role in the route,
 * and derives title, figures, facts and rights from the loaded record. The page object holds that
 * record, and the computed values follow it, so a reload renews them all. Two roles meet here and
 * must not be mixed up: that of the viewer, which grants rights, and that of the account viewed,
 * which tells a customer from a colleague. Changes go through the action service, and the page
 * reloads only if one has happened.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject } from '@angular/core';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { UserService } from '@app/core/user/user.service';
import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { UIRouter } from '@uirouter/core';
import { mayKeepStaff } from '../../staff/api/staff-account';
import { ageRangeLabels } from '../api/age-range-labels';
import { FraudStatusComponent } from '../api/fraud-status.component';
import { UserAccountPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserProfileRoute } from '../api/user-profile-route';
import { accountStateEStatus, accountStateOf, staffRoleLabel } from '../api/user-state-labels';
import type { UserStats } from '../api/user-stats';
import { UserStatsApi } from '../api/user-stats.api';
import { UserActionService } from './user-action.service';
import { UserFigureComponent } from './user-figure.component';
import { figuresOf } from './user-figures';
import { UserPeopleComponent } from './user-people.component';
import { UserSessionsComponent } from '../shared/user-sessions.component';
import { UserTimelineComponent } from '../shared/user-timeline.component';
import { UserSocialComponent } from './user-social.component';

/** All that staff see of one account, and what they can do with it. */
@Component({
  selector: 'user-profile-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The figures are sheets of their own.
  encapsulation: ViewEncapsulation.None,
  imports: [
    AvatarComponent,
    BtnIconDirective,
    EStatusComponent,
    FactsComponent,
    FraudStatusComponent,
    PhoneMaskPipe,
    UserTimelineComponent,
    UserFigureComponent,
    UserPeopleComponent,
    UserSessionsComponent,
    UserSocialComponent,
    ViewPageModule,
  ],
  templateUrl: './user-profile-stats.component.html',
  styleUrl: './user-profile-stats.component.css',
  host: { 'data-test': 'user-profile-stats' },
})
export class UserProfileStatsComponent {
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly statsApi = inject(UserStatsApi);
  private readonly userActionService = inject(UserActionService);
  /**
   * Taken from the route once, at creation. It goes along with each load and stands in for the
   * role of the account until the record is there.
   */
  private readonly role = String(inject(UIRouter).globals.params['role']);

  protected readonly states = accountStateEStatus;
  protected readonly stateOf = accountStateOf;
  /**
   * The role of the viewer, not of the account on the page.
   */
  private readonly staffRole = inject(UserService).user().role;

  /**
   * The callbacks for kind and list may be called before there are stats and so allow for none.
   * Those for name and actions take a record for granted.
   */
  protected readonly page = new ViewPage<UserStats>({
    load: (id) => this.statsApi.getStats({ id, role: this.role }),
    kind: (stats) => (stats ? staffRoleLabel(stats.user_info) : ''),
    list: (stats) => {
      // The role in the record wins over the one in the route. The cast only lets it index the
      // labels: for a role without a label the name falls back to that of all users, while the
      // link keeps the role as it is.
      const role = (stats?.user_info.role ?? this.role) as UserRole.Landlord;
      return { name: userRolePluralI18n[role] ?? userRolePluralI18n.all, link: UserProfileRoute.List(role) };
    },
    // Empty strings are passed over as well as null, so a user without name and company goes by
    // their email.
    name: ({ user_info }) => user_info.name || user_info.company || user_info.email,
    actions: ({ feedbacks, user_info }) => this.userActionService.actionsFor(user_info, feedbacks),
  });
  private readonly userRole = computed(() => this.page.record()?.user_info.role);
  protected readonly isCustomer = computed(() => !UserRoleHelper.isAdminRole(this.userRole()));
  /**
   * Settings of a colleague can't be edited here, whatever rights the viewer has.
   */
  protected readonly mayEdit = computed(() => this.isCustomer() && UserAccountPermission.hasSettingsPermission(this.staffRole));
  /**
   * The right to see sessions is needed in any case. For a colleague the viewer must also be one
   * who may keep staff of that role.
   */
  protected readonly maySeeSessions = computed(
    () =>
      UserAccountPermission.hasSessionsPermission(this.staffRole) && (this.isCustomer() || mayKeepStaff(this.staffRole, this.userRole())),
  );
  protected readonly figures = computed(() => {
    // Needs a loaded record, as figuresOf takes the stats apart at once and would throw without
    // them. The template may therefore read this only after the load. The same goes for the facts
    // below.
    const figures = figuresOf(this.page.record()!, (amount) => this.currencyService.getAmount(amount, 'USD'));
    // Since when they are there is all that counts of a colleague.
    return this.isCustomer() ? figures : figures.slice(0, 1);
  });
  protected readonly vipTitle = computed(() =>
    this.page.record()?.user_info.is_vip ? $localize`Vip status: active` : $localize`Vip status: not active`,
  );
  protected readonly facts = computed((): Fact[] => {
    const { age_range, company, country, created_at, time_zone, visited_at } = this.page.record()!.user_info;
    // An empty moment is handed back untouched and never reaches the formatter. A visited_at of
    // null thus stays null, and the fallback turns it into "never"; the registration date has no
    // such fallback.
    const at = (moment?: string | null) => moment && this.dateFormatService.format(moment, 'datetime');
    return [
      { label: $localize`Company name`, value: company, test: 'company-name' },
      { label: $localize`Country`, value: CountryOptions.find(({ key }) => key === country)?.value, test: 'country' },
      { label: $localize`Age`, value: age_range && ageRangeLabels[age_range], test: 'age' },
      { label: $localize`Time zone`, value: time_zone?.replaceAll('_', ' '), test: 'time-zone' },
      { label: $localize`Last login`, value: at(visited_at) || $localize`never`, test: 'last-login' },
      { label: $localize`Registered`, value: at(created_at), test: 'registered' },
    ];
  });

  /**
   * The parameter is the name of a method on the action service, so one handler serves both
   * dialogs. A false answer leaves the page as it is and saves a request.
   */
  protected async change(what: 'changeEmail' | 'changeVipStatus'): Promise<void> {
    if (await this.userActionService[what](this.page.record()!.user_info)) this.page.reload();
  }
}

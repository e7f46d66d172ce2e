/*
 * Gathers what staff need to judge one account, and lets them suspend it or record a verdict.
 * ViewPage holds the loaded record: it calls load() with an id, and the facts are computed from
 * its result. Actions don't patch that record. They wait for their dialog to resolve and then
 * reload the page, so what is shown comes from the server again. Rights are worked out once from
 * the role of the signed-in staff member.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FraudPermission, UserAccountPermission } from '@app/back-office/shell/api/staff-permissions';
import { FraudStatusComponent } from '@app/back-office/users/api/fraud-status.component';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { accountStateEStatus, staffRoleLabel } from '@app/back-office/users/api/user-state-labels';
import { UserTimelineComponent } from '@app/back-office/users/shared/user-timeline.component';
import { UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { FRAUD_CHANGED } from '../api/fraud-changed';
import { AdminAccountApi, AdminFasterPaymentApi, FraudScoreApi, type StaffFasterPayment } from '../api/fraud.api';
import type { FraudDecision, FraudScore, UserAccount } from '../api/user-account';
import { AccountActivityComponent } from './account-activity.component';
import { AccountSuspendActionService } from './account-suspend-action.service';
import { FASTER_GATEWAY } from './faster-payment-account-action.service';
import { FasterPaymentAccountComponent } from './faster-payment-account.component';
import { FraudThrottlingWidgetComponent } from './fraud-throttling-widget.component';

/**
 * The result of one load, kept together so that the account, score, payment and count on screen
 * belong to the same user.
 */
interface Shown {
  account: UserAccount;
  score: FraudScore;
  /** Of landlords. */
  payment: StaffFasterPayment | null;
  /** Nothing when it could not be counted. */
  properties: number | null;
}

/** By which staff judge whether an account is a fraud, and stop it. */
@Component({
  selector: 'user-account',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountActivityComponent,
    AvatarComponent,
    BtnDefaultDirective,
    BtnDirective,
    ColumnTableComponent,
    EStatusComponent,
    FactsComponent,
    FasterPaymentAccountComponent,
    FraudStatusComponent,
    FraudThrottlingWidgetComponent,
    PanelMainPlaceholderComponent,
    UserTimelineComponent,
    ViewPageModule,
  ],
  templateUrl: './user-account.component.html',
  styles: `
    .view-summary > header {
      margin-bottom: var(--space-4);
    }

    .marks,
    .buttons {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      align-items: center;
    }

    .buttons {
      margin-top: var(--space-4);
    }

    .score {
      margin-right: var(--space-2);
      font-size: 28px;
    }

    column-table {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class UserAccountComponent {
  private readonly accountApi = inject(AdminAccountApi);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly fasterPaymentApi = inject(AdminFasterPaymentApi);
  private readonly fraudScoreApi = inject(FraudScoreApi);
  private readonly suspendService = inject(AccountSuspendActionService);
  /**
   * Has to stand above the two permission fields, because field initialisers run from top to
   * bottom and those read it at once.
   */
  private readonly staffRole = inject(UserService).user().role;

  protected readonly states = accountStateEStatus;
  /**
   * Suspending and managing the score are separate rights, so a staff member may have one without
   * the other.
   */
  protected readonly maySuspend = UserAccountPermission.hasSettingsPermission(this.staffRole);
  protected readonly canManageScore = FraudPermission.manage(this.staffRole);

  protected readonly page = new ViewPage<Shown>({
    // The page passes on its id in a form that may be text, while the APIs here are called with a
    // number: '42' becomes 42.
    load: (id) => this.load(Number(id)),
    // There may be no record yet, so this and the list entry below must cope with an empty value.
    kind: (shown) => (shown ? staffRoleLabel(shown.account) : ''),
    // Until there is a record, the link leads to the list of all users and the name is a general
    // word. Afterwards it leads to the user's own page, though an empty name still falls back to
    // the general word.
    list: (shown) => ({
      name: shown?.account.name || $localize`User`,
      link: shown ? UserProfileRoute.Stats(shown.account.role, shown.account.id) : UserProfileRoute.List('all'),
    }),
    name: () => $localize`Account`,
    follows: FRAUD_CHANGED,
  });
  /**
   * Needs a loaded record, as the exclamation mark takes it for granted. A computed runs only when
   * read, so the template must not read it before the page has a record. A property count of 0 is
   * shown as "0", and only null, which stands for a failed count, reads "Not available".
   */
  protected readonly facts = computed((): Fact[] => {
    const { account, properties } = this.page.record()!;
    return [
      { label: $localize`Email`, value: account.email, href: `mailto:${account.email}` },
      { label: $localize`Phone`, value: account.phone && PhoneMaskPipe.transform(account.phone), href: `tel:${account.phone}` },
      { label: $localize`Registered`, value: this.dateFormatService.format(account.created_at, 'datetime') },
      {
        label: $localize`Listed Properties`,
        value: properties === null ? $localize`Not available` : String(properties),
        test: 'listed-properties',
      },
    ];
  });
  /**
   * Columns of the table of past verdicts. The stored category is turned into its label, and the
   * date is given as a moment rather than as text, so its formatting is left to the table.
   */
  protected readonly decisions: RowTable<FraudDecision> = {
    columns: [
      { title: $localize`Decision`, text: ({ category }) => fraudStatusLabels[category] },
      { title: $localize`Description`, text: ({ description }) => description, width: '2fr' },
      { title: $localize`Decided by`, text: ({ source }) => source },
      { title: $localize`Date`, moment: ({ time }) => time },
    ],
  };

  /**
   * Flips the state the record had when it was loaded: for is_suspended true it asks for false,
   * which lifts the suspension. The button therefore works from the last load.
   */
  protected async suspend({ id, is_suspended }: UserAccount): Promise<void> {
    // Only a change that went through reloads the page; otherwise the record on screen stays as it
    // is.
    if (await this.suspendService.updateSuspendStatus(id, !is_suspended)) this.page.reload();
  }

  protected async decide(): Promise<void> {
    // Loaded when staff first decide, so the form is not part of what this page needs to open.
    const modal = import('./fraud-decision-modal.component').then((file) => file.FraudDecisionModalComponent);
    // The id must come from a loaded record. It travels as the modal's data, and the modal adds it
    // to the request it sends.
    if (await this.dialogAction.run(modal, { user_id: this.page.record()!.account.id })) this.page.reload();
  }

  /**
   * Goes in two steps, because the account's role must be known before it is clear whether
   * payments are to be asked for.
   */
  private async load(id: number): Promise<Shown> {
    const account = await this.accountApi.getAccount(id);
    // These run side by side, so the wait is that of the slowest. For anyone but a landlord the
    // payment entry is a plain null, which Promise.all accepts as already settled. A failed score
    // or payment request fails the whole load, but a failed property count turns into null, so the
    // page still opens without that number. The results come back in the order listed, whichever
    // finishes first.
    const [score, payment, properties] = await Promise.all([
      this.fraudScoreApi.getScore({ user_id: id }),
      UserRoleHelper.isLandlordRole(account.role) ? this.fasterPaymentApi.getUser(FASTER_GATEWAY, id) : null,
      this.accountApi.getFraudPropertyTotal(id).then(
        ({ total }) => total,
        () => null,
      ),
    ]);
    return { account, score, payment, properties };
  }
}

/*
 * Shows the page of leads as a table that turns into cards on phones. One ListPage drives it: it
 * takes a filter that depends on the kind of user, passes its queries to the lead API, and draws
 * the rows that come back through the column callbacks, each of which gets one lead. The same list
 * state feeds the CSV export. Rights and screen size are signals that the callbacks read when they
 * run, while the choice of filter is made once, when the component is created.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserService } from '@app/core/user/user.service';
import { ExportCsvType } from '@app/features/exports/api/export.api';
import { ExportCsvDirective } from '@app/features/exports/shared/export-csv.directive';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { LeasingHeaderPageNavComponent } from '@app/features/listings/pickers/leasing-header-page-nav.component';
import { ListingSelectComponent } from '@app/features/listings/pickers/listing-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { type Column, drawnBy } from '@app/ui/patterns/table/column';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { LeadEvent } from '../api/lead-event';
import { LeadFaqUrlConfig } from '../api/lead-faq-url-config';
import { leadCategoryI18n, leadEStatus, leadName } from '../api/lead-labels';
import { LeadRoute } from '../api/lead-route';
import { LeadApi, type ListedLead, leadSort } from '../api/lead.api';
import { LeadPhoneComponent } from './lead-phone.component';
import { LeadActionService } from '../lead-action.service';
import { LeadTimePipe } from '../shared/lead-time.pipe';
import { leadListFilter, managerLeadListFilter } from './lead-list.filter';

/**
 * Takes the signal itself and not its current value, so that the column can follow the screen
 * after the list has been built.
 */
const phoneColumn = (isMobile: () => boolean): Column<ListedLead> => ({
  title: $localize`Phone`,
  key: 'phone',
  cell: drawnBy(LeadPhoneComponent, ({ phone }: ListedLead) => ({ value: phone })),
  width: '156px',
  /** A phone has a round button, others the whole number. */
  get card() {
    // Read anew each time something asks for `card`. A plain property would keep the layout of the
    // moment when the column was made.
    return isMobile() ? 'corner' : 'line';
  },
});

@Component({
  selector: 'lead-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ExportCsvDirective,
    FilterLimitDirective,
    LeasingHeaderPageNavComponent,
    ListPageModule,
    ListingSelectComponent,
    ReactiveFormsModule,
    SupportSiteUrlDirective,
  ],
  templateUrl: './lead-list.component.html',
  providers: [LeadTimePipe],
})
export class LeadListComponent {
  private readonly leadActionService = inject(LeadActionService);
  private readonly leadApi = inject(LeadApi);
  /**
   * A pipe can be injected like a service only where it is provided, hence its place in
   * `providers` above.
   */
  private readonly leadTime = inject(LeadTimePipe);
  private readonly userService = inject(UserService);

  private readonly maySeeListings = permissionSignal({ section: PermissionSection.Listings });
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly heading = $localize`Leads`;
  protected readonly exportType = ExportCsvType.Leads;
  protected readonly helpLink = LeadFaqUrlConfig.HOW_CRM_WORK;
  protected readonly addLink = LeadRoute.Add;
  protected readonly addRight = { section: PermissionSection.Leads, action: PermissionAction.Create };
  /** People have asked about homes that are let by now. */
  protected readonly listings = { with_unlisted: true };
  protected readonly texts = {
    icon: 'ri-user-star-line',
    empty: $localize`No leads`,
    description: $localize`There are no leads on this page.`,
    next: $localize`Whoever asks about your homes stands here. Add those who call you.`,
    failed: $localize`The leads could not be loaded`,
  };

  /**
   * Reads `userService` and `isMobile` while it is being built, so both must be declared above it.
   * What stands inside the arrow functions is read only when they run.
   */
  protected readonly list = new ListPage({
    filter: this.userService.isPM() ? managerLeadListFilter : leadListFilter,
    take: 12,
    follows: LeadEvent.Changed,
    load: (query) => this.leadApi.getList(query),
    table: {
      alignId: 'leads',
      columns: [
        {
          title: $localize`Lead`,
          // The category note below goes out on a card that has homes. Elsewhere it needs a
          // `name`: without one, the `&&` stops before the category is looked up.
          person: (lead) => ({ name: leadName(lead) }),
          // On phones, the home says it.
          note: ({ category, homes, name }, { isCard }) => (isCard && homes.length ? null : name && leadCategoryI18n[category]),
          // Only unread leads get the icon, and its title says in words what the picture means.
          icon: ({ is_read }) => (is_read ? null : { icon: 'ri-mail-unread-fill', title: $localize`Unread` }),
        },
        {
          title: $localize`Home`,
          key: 'home',
          card: 'note',
          // Takes the first home alone. With no homes, `home` is undefined and so is the whole
          // cell. Without the right to see listings, the name stays as text and `to` is null.
          link: ({ homes: [home] }) => home && { text: home.name, to: this.maySeeListings() ? ListingRoute.View(home.id) : null },
          // Counts the homes that the cell leaves out: three homes give "and 2 more", while one or
          // none gives null.
          note: ({ homes: { length } }) => (length > 1 ? $localize`and ${length - 1}:count: more` : null),
        },
        { title: $localize`Status`, key: 'status', status: ({ status }) => status, options: leadEStatus, card: 'line' },
        phoneColumn(this.isMobile),
        {
          title: $localize`Last action`,
          key: 'last-action',
          text: ({ last_action_at: at }) => this.leadTime.transform(at),
          width: '190px',
          card: 'end',
        },
      ],
      link: ({ id }) => LeadRoute.View(id),
      actions: (lead) => this.leadActionService.actionsFor(lead),
    },
  });
  /**
   * `leadSort` comes last, so it wins over a `sort` that the list value might hold.
   */
  protected readonly exported = computed(() => ({ ...this.list.value(), sort: leadSort }));
}

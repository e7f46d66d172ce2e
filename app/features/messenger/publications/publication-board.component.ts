/*
 * Shows the board of posts as a list with one open post beside it, for landlords and tenants
 * alike. The role is read once while the component is built and decides the filter, the texts and
 * whether authors and properties are loaded at all. The address holds the open post in post_id:
 * open() changes it, the record page loads the post by it, and shown passes the record on to the
 * view. List and record both follow PublicationEvent.Changed, and actions from the menus arrive
 * through the ActionEventService that this component provides for itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { DateRangeHelper } from '@app/ui/forms/dates/date-range.helper';
import { PicklineDateRangeWrapperComponent } from '@app/ui/forms/dates/pickline-date-range-wrapper.component';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ActionRuleDirective } from '@app/ui/permissions/action-rule.directive';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { catchError, of } from 'rxjs';
import { type Publication, PublicationEvent, type PublicationRecord } from '../api/publication';
import { MessengerChannelName } from '../api/messenger-channel';
import { PublicationApi } from '../api/publication.api';
import { MessengerChannelListDirective } from '../shared/channels/channel-list';
import { LandlordMessengerChannelListComponent } from '../shared/channels/landlord-messenger-channel-list.component';
import { TenantMessengerChannelListComponent } from '../shared/channels/tenant-messenger-channel-list.component';
import {
  MessengerLayoutComponent,
  MessengerLayoutMessageDetailsDirective,
  MessengerLayoutMessageListDirective,
  MessengerLayoutSearchDirective,
} from '../shared/layout/messenger-layout.component';
import { MessengerSearchFieldComponent } from '../shared/threads/messenger-search-field.component';
import { WalkRowsDirective } from '../shared/walk-rows.directive';
import { PublicationActionService } from './publication-action.service';
import { PublicationListItemComponent } from './publication-list-item.component';
import { PublicationViewComponent } from './publication-view.component';
import { publicationFilter, tenantPublicationFilter } from './publication.filter';

/** News about a house: landlords write them, tenants read and comment. */
@Component({
  selector: 'publication-board',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionRuleDirective,
    BtnIconDirective,
    FilterTemplateDirective,
    HeaderPageFilterComponent,
    LandlordMessengerChannelListComponent,
    ListPageModule,
    MessengerChannelListDirective,
    MessengerLayoutComponent,
    MessengerLayoutMessageDetailsDirective,
    MessengerLayoutMessageListDirective,
    MessengerLayoutSearchDirective,
    MessengerSearchFieldComponent,
    PicklineDateRangeWrapperComponent,
    PicklineSelectComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    PropertySelectComponent,
    PublicationListItemComponent,
    PublicationViewComponent,
    ReactiveFormsModule,
    TenantMessengerChannelListComponent,
    WalkRowsDirective,
  ],
  host: { class: 'messenger-page' },
  templateUrl: './publication-board.component.html',
  styleUrl: './publication-board.component.css',
  providers: [ActionEventService],
})
export class PublicationBoardComponent {
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly permissionService = inject(PermissionService);
  private readonly publicationActionService = inject(PublicationActionService);
  private readonly publicationApi = inject(PublicationApi);
  private readonly router = inject(UIRouter);

  protected readonly Channel = MessengerChannelName;
  /**
   * Has to stay above authors, properties, texts and list, whose initializers read it at once.
   */
  protected readonly isLandlord = inject(UserService).isLandlordStack();
  /**
   * Tenants get a plain function that returns an empty list, so authors() can be called for both
   * roles and no request is made for tenants.
   */
  protected readonly authors = this.isLandlord ? toSignal(this.publicationApi.getAuthors(), { initialValue: [] }) : () => [];
  /** Whoever may not see them, or could not load them, can still write to everybody. */
  private readonly properties =
    this.isLandlord && this.permissionService.hasPermission(PermissionSection.Properties)
      ? toSignal(this.publicationApi.getProperties().pipe(catchError(() => of(undefined))))
      : () => undefined;
  /**
   * Only a loaded, empty list counts as having no properties. While the list loads, after a
   * failure or without the right it is undefined, and undefined !== 0 is true; with [] the length
   * is 0 and the result is false.
   */
  protected readonly hasProperties = computed(() => this.properties()?.length !== 0);
  protected readonly dates = DateRangeHelper.withAllOption(DateRangeHelper.getOptions());
  protected readonly addLink = PropertyRoute.Add;
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  private readonly mayCreate = this.permissionService.hasPermission(PermissionSection.Messages, PermissionAction.Create);
  /**
   * The names 'right' and 'properties' are also the keys of createTexts, which holds the
   * explanation for each; rename them together.
   */
  protected readonly createRule = computed(() =>
    ActionRule.chain(ActionRule.check(this.mayCreate, 'right'), ActionRule.check(this.hasProperties(), 'properties')),
  );
  protected readonly createTexts = {
    right: PERMISSION_TOOLTIP,
    properties: $localize`You have no active properties. Posts are for those who live there.`,
  };
  /**
   * Stands before texts, because the description for tenants is put together as soon as that field
   * is set.
   */
  private readonly landlord = inject(USER_ROLE_I18N)[UserRole.Landlord];
  protected readonly texts = {
    icon: 'ri-megaphone-line',
    empty: $localize`No posts`,
    description: this.isLandlord
      ? $localize`Tell a house about repairs, visits and rules: everybody who lives there reads it.`
      : $localize`Your ${this.landlord}:role: hasn’t published any posts yet`,
    failed: $localize`The posts could not be loaded`,
  };
  /**
   * The order of the checks matters. A post that is gone is reported to both roles first, then
   * tenants get their own text, and only landlords reach the check for properties. Reading page
   * here is fine although it is declared below, since a computed runs only when it is first read.
   */
  protected readonly placeholder = computed(() => {
    if (this.page.isGone()) return $localize`This post is no longer there.`;
    if (!this.isLandlord) return $localize`When ${this.landlord}:role: adds a publication, you will be able to view it here.`;
    if (!this.hasProperties()) return this.createTexts.properties;
    return $localize`Choose a post to read it, and what your tenants have written.`;
  });

  protected readonly list = new ListPage<Publication, PublicationRecord>({
    filter: this.isLandlord ? publicationFilter : tenantPublicationFilter,
    appends: true,
    take: 15,
    follows: PublicationEvent.Changed,
    // The filter is spread last, so its value wins where both objects have the same key.
    load: ({ custom, filter }) => this.publicationApi.getList({ ...custom, ...filter }),
  });
  protected readonly page = new RecordPage<Publication>({
    param: 'post_id',
    follows: PublicationEvent.Changed,
    load: (id) => this.publicationApi.getItem(id),
  });
  /**
   * The id from the address becomes a number that can be compared with the id of a post: post_id=2
   * gives 2, and no post gives 0.
   */
  protected readonly openId = computed(() => Number(this.page.id() ?? 0));
  /**
   * The record may still be held when it should no longer be seen, so it is passed on only while
   * an id is set and the page reports it neither as former nor as gone; otherwise this is
   * undefined.
   */
  protected readonly shown = computed(() =>
    this.page.id() && !this.page.isFormer() && !this.page.isGone() ? this.page.record() : undefined,
  );

  /**
   * The subscription is made in the constructor because takeUntilDestroyed without an argument
   * needs the injection context; it ends the subscription together with the component.
   */
  constructor() {
    inject(ActionEventService)
      .action$.pipe(takeUntilDestroyed())
      .subscribe(({ type }) => {
        // After a deletion the address must let go of the post, or it would go on naming one that
        // no longer exists. The list is loaded again after an action of any type.
        if (type === 'delete') this.open(null);
        this.list.reload();
      });
  }

  protected async create(): Promise<void> {
    // The result is null or undefined when the dialog ends without a post, and then whatever is
    // open stays open.
    const post = await this.publicationActionService.create();
    if (post) this.open(post.id);
  }

  /** On phones the post takes the place of the list, and "Back" leads back to it. */
  protected open(post_id: number | null): void {
    // On a phone location is true, which adds a step to the browser history; elsewhere 'replace'
    // overwrites the current one, so going through many posts does not fill the history. The "."
    // stays in the current state and keeps its other parameters, such as the filter, while null
    // takes post_id out of the address.
    void this.router.stateService.go('.', { post_id }, { location: this.isMobile() || 'replace' });
  }
}

/*
 * Frames the pages of a single application: it loads a small part of the record, turns it into
 * tabs and puts two breadcrumbs in place. The record page supplies the id and the record, and the
 * tabs are computed from both, so they follow each reload. ApplicationFrame is provided on this
 * component, which gives every layout its own instance; a change of its turns signal makes the
 * record load again.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserService } from '@app/core/user/user.service';
import { ApplicationScreeningHelper } from '@app/features/screening/api/application-screening.helper';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import { LandlordScreeningRoute, ScreeningRoute } from '@app/features/screening/api/screening-route';
import { ScreeningReportHelper } from '@app/features/screening/api/screening-report.helper';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { PageViewLayoutComponent } from '@app/ui/page-view/page-view-layout.component';
import { PageViewBodyDirective, PageViewHeaderDirective } from '@app/ui/page-view/page-view-slots';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { UIView } from '@uirouter/angular';
import { ApplicationJsonApi } from '../api/application-json.api';
import { ApplicationEvent } from '../api/application-event';
import { ApplicationRoute } from '../api/application-route';
import { ApplicationFrame } from '../shared/application-frame';

/** An application and its screening reports, each a page of its own behind a tab. */
@Component({
  selector: 'application-view-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    MobileHeaderComponent,
    NgTemplateOutlet,
    PageViewBodyDirective,
    PageViewHeaderDirective,
    PageViewLayoutComponent,
    RecordFailureComponent,
    RouterLinkDirective,
    TabLinkDirective,
    TabsComponent,
    UIView,
  ],
  templateUrl: './application-view-layout.component.html',
  styleUrl: './application-view-layout.component.css',
  providers: [ApplicationFrame],
})
export class ApplicationViewLayoutComponent {
  private readonly applicationApi = inject(ApplicationJsonApi);
  /**
   * Read once at creation as a plain boolean, so the tabs do not react to a later change of the
   * user's role.
   */
  private readonly isLandlord = inject(UserService).isLandlordStack();
  protected readonly frame = inject(ApplicationFrame);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly list = { name: $localize`Applications`, link: ApplicationRoute.Main };

  protected readonly page = new RecordPage({
    param: 'application_id',
    follows: ApplicationEvent.Changed,
    // Asks for a few attributes only, as the layout needs the record for its tabs. A tab that
    // reads another attribute has to add it to these fields.
    load: (id) =>
      this.applicationApi.getItem(id, {
        fields: {
          application: ['status'],
          application_meta: ['requestable_screening_package_types'],
          screening_request: ['package_type', 'created_at'],
        },
        include: ['meta', 'screenings'],
      }),
  });

  /**
   * Needs the page field above to be initialised already, because the id is read right here and
   * only once. For application 122 the title reads "No.122"; the trailing :id: names the
   * placeholder for translators and is not printed.
   */
  protected readonly title = $localize`No.${this.page.id()}:id:`;

  /** A single tab shows no strip. */
  protected readonly tabs = computed(() => {
    // The assertion relies on the route, which carries an integer application_id.
    const id = this.page.id()!;
    const application = this.page.record();
    const screenings = ScreeningReportHelper.getSortByDate(application?.screenings);
    // Offers landlords the request for a first report, and only while there is none yet. Until the
    // record has loaded, application is undefined and the tab stays away.
    const canBegin = this.isLandlord && !screenings.length && application && ApplicationScreeningHelper.canBeScreened(application);
    const tabs = [
      { test: 'application', label: $localize`Application`, link: ApplicationRoute.View(id) },
      ...(canBegin ? [{ test: 'screenings', label: $localize`Screenings`, link: LandlordScreeningRoute.Request(id) }] : []),
      ...screenings.map(({ id: screeningId, package_type }) => ({
        test: `screening-${screeningId}`,
        label: screeningPackageI18n[package_type],
        link: ScreeningRoute.View(screeningId, id),
      })),
    ];
    // A landlord with no reports and nothing to request would get one tab, so the list comes back
    // empty; with two reports there are three tabs.
    return tabs.length > 1 ? tabs : [];
  });

  constructor() {
    const crumbs = inject(BreadcrumbService);
    crumbs.addLinkCrumb(this.list.name, this.list.link);
    crumbs.addCrumb(this.title);
    // Tracks frame.turns() alone. The reload runs untracked, since signals read inside it would
    // otherwise become dependencies and could set the effect off again. While turns() is falsy
    // nothing is reloaded.
    effect(() => {
      if (this.frame.turns()) untracked(() => this.page.reload());
    });
  }
}

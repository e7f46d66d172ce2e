/*
 * Renders the dashboard of a service pro: links in a header, shell pieces, a sidebar, and the
 * maintenance requests that are new or in progress. On a phone both lists stand one below the
 * other; elsewhere they share tabs. The chosen tab lives in the `tab` route parameter and not in a
 * field: a tab change calls `open`, which writes the parameter through the router, and `section`
 * turns what comes back into the key that the tabs show. A link that carries the parameter
 * therefore opens the matching list.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { HomeMaintenanceComponent } from '@app/features/maintenance/shared/home-maintenance.component';
import { ShellPiecesComponent } from '@app/shell/frame/shell-pieces.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { UIRouter } from '@uirouter/core';
import { ProfessionalHomeSection } from '../api/professional-home-section';
import { HomeSidebarComponent } from './home-sidebar.component';

/** A service pro's first page: how the business stands, and the requests that wait. */
@Component({
  selector: 'professional-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    HomeMaintenanceComponent,
    HomeSidebarComponent,
    RouterLinkDirective,
    ShellPiecesComponent,
    TabDirective,
    TabsComponent,
  ],
  template: `
    <header>
      <h1 i18n>Dashboard</h1>
      @if (isFromUsa()) {
        <a btn-default data-test="find-job-button" i18n icon="ri-briefcase-line" [routerLink]="route.Search">Find a job</a>
      }
      <a btn data-test="add-request" i18n icon="ri-add-line" [routerLink]="route.Wizard">Add request</a>
    </header>
    <shell-pieces place="home" />
    <div class="home">
      <home-sidebar />
      @if (isMobile()) {
        <section data-test="new-requests">
          <h2 i18n>New requests</h2>
          <home-maintenance [status]="Status.New" />
        </section>
        <section data-test="in-progress">
          <h2 i18n>In progress</h2>
          <home-maintenance [status]="Status.InProgress" />
        </section>
      } @else {
        <section class="requests m-panel-main-shadow">
          <tabs [open]="section()" (tabChange)="open($event)">
            <ng-template i18n-tab tab="New requests" [tabKey]="Section.NewRequest"><home-maintenance [status]="Status.New" /></ng-template>
            <ng-template i18n-tab tab="In progress" [tabKey]="Section.InProgress">
              <home-maintenance [status]="Status.InProgress" />
            </ng-template>
          </tabs>
        </section>
      }
    </div>
  `,
  styleUrl: './professional-home.component.css',
})
export class ProfessionalHomeComponent {
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);
  /**
   * The raw parameter, which may be missing or hold whatever was typed into the address, so the
   * template reads `section` instead.
   */
  private readonly tab = routeParamSignal('tab');

  /**
   * Enums and routes are repeated as fields because a template reaches only the members of its own
   * class.
   */
  protected readonly Section = ProfessionalHomeSection;
  protected readonly Status = MaintenanceStatus;
  protected readonly route = MaintenanceRoute;
  protected readonly isFromUsa = computed(() => this.userService.isFromUsa());
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Accepts the parameter only if it equals a value of the enum: `?tab=in_progress` selects the
   * second tab, while a missing or unknown value finds nothing and falls back to new requests.
   */
  protected readonly section = computed(
    () => Object.values(ProfessionalHomeSection).find((section) => section === this.tab()) ?? ProfessionalHomeSection.NewRequest,
  );

  /**
   * Stays in the current state and drops `page`, since a page number of one list means nothing in
   * the other. The history entry is replaced, so Back leaves the dashboard instead of stepping
   * through tabs.
   */
  protected open(tab: unknown): void {
    // A transition that is superseded or aborted rejects its promise; the catch keeps that from
    // surfacing as an unhandled rejection.
    this.router.stateService.go('.', { tab, page: null }, { location: 'replace' }).catch(() => undefined);
  }
}

/*
 * Puts together the page of one inspection: tools on top, the property and lease at the side, and
 * the report in a tab. A single ViewPage loads the record, and the templates and the report read
 * from it, so a reload renews them together. Tenants get neither the timeline nor the actions. On
 * phones the side holds only a short head, and a further button opens the rest in a modal.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserService } from '@app/core/user/user.service';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { BtnIconDefaultDirective } from '@app/ui/buttons/btn-icon-default.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { InspectionActionService } from '../api/inspection-action.service';
import { InspectionEvent } from '../api/inspection-event';
import { inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionQueryHelper } from '../api/inspection-query';
import { InspectionItemApi } from '../api/inspection.api';
import { InspectionHelper } from '../api/inspection.helper';
import { InspectionInfoConfig, provideInspectionInfo } from './inspection-info-config';
import { InspectionViewHeadComponent } from './inspection-view-head.component';
import { InspectionViewMainComponent } from './inspection-view-main.component';
import { InspectionViewReportComponent } from './inspection-view-report.component';

/** One inspection: landlords and tenants see the same, and whoever has to complete it does so here. */
@Component({
  selector: 'inspection-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDefaultDirective,
    InspectionViewHeadComponent,
    InspectionViewMainComponent,
    InspectionViewReportComponent,
    TimelineBtnDirective,
    ViewPageModule,
  ],
  template: `
    <view-page>
      <ng-template viewTools>
        @if (printUrl(); as url) {
          <a
            btn-icon-default
            data-test="print"
            i18n-title
            icon="ri-printer-line"
            rel="noopener"
            size="sm"
            target="_blank"
            title="Print"
            [href]="url"
          ></a>
        }
        @if (!isTenant && page.record(); as item) {
          <button
            btn-icon-default
            data-test="timeline"
            i18n-title
            icon="ri-time-line"
            size="sm"
            title="Timeline"
            type="button"
            [timelineBtn]="{ id: +item.id, type: kind, isShowNoteForm: false, tab: activity, isShowTabs: true }"
          ></button>
        }
        @if (isMobile() && page.record()) {
          <button
            btn-icon-default
            data-test="about"
            i18n-title
            icon="ri-information-line"
            size="sm"
            title="Property and lease"
            type="button"
            (click)="openAbout()"
          ></button>
        }
      </ng-template>
      <ng-template let-item [viewSide]="page">
        @if (isMobile()) {
          <inspection-view-head [item]="item" />
        } @else {
          <inspection-view-main [item]="item" />
        }
      </ng-template>
      <ng-template tab="" tabKey="report"><inspection-view-report [page]="page" /></ng-template>
    </view-page>
  `,
  styles: `
    @media (max-width: 767.98px) {
      [btn-icon-default] {
        border-color: transparent;
        box-shadow: none;
      }
    }
  `,
  providers: [provideInspectionInfo, timelineProviders(TimelineAssigneeConfig)],
})
export class InspectionViewComponent {
  /**
   * Comes from the providers of this component. It has to stand above `page`, whose options read
   * listRoute at once, while fields are set up in the order in which they are written.
   */
  private readonly config = inject(InspectionInfoConfig);
  private readonly inspectionActionService = inject(InspectionActionService);
  private readonly inspectionItemApi = inject(InspectionItemApi);
  private readonly modalService = inject(ModalService);

  /**
   * A signal, so the layout follows when the width of the window changes.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Called once when the component is created, so this is a plain value and the template reads it
   * without parentheses.
   */
  protected readonly isTenant = inject(UserService).isTenant();
  /**
   * A template reaches only members of its class, so this and the tab below are held as fields for
   * the timeline button.
   */
  protected readonly kind = EntityKind.Inspection;
  protected readonly activity = TimelineTab.Activity;
  /**
   * Its callbacks run later and may use any field, but a value that is passed directly, such as
   * the list route, must exist by now.
   */
  protected readonly page = new ViewPage({
    // Asks for the inspection with the query meant for this view. The rooms, the signature and the
    // print link all live on what it returns.
    load: (id) => this.inspectionItemApi.getItem(id, InspectionQueryHelper.view),
    follows: InspectionEvent.Changed,
    // Without an item there is no type to look up, so the general word stands in.
    kind: (item) => (item ? inspectionTypeI18n[item.type] : $localize`Inspection`),
    list: this.config.listRoute,
    name: () => $localize`View report`,
    // Tenants get an empty list, without the action service being asked.
    actions: (item) => (this.isTenant ? [] : this.inspectionActionService.actionsFor(item)),
  });
  /**
   * Has a value only if the record is there, its status counts as ready, and the report has a
   * file. If one of these fails, the result is falsy and the print button is left out.
   */
  protected readonly printUrl = computed(() => {
    const item = this.page.record();
    return item && InspectionHelper.isReady(item.status) ? item.report?.file_url : undefined;
  });

  /**
   * The `!` holds because the button that calls this is drawn only on phones and only with a
   * record. The modal is loaded on demand and gets the record as it is at the tap, not the page,
   * so a later reload does not reach it.
   */
  protected openAbout(): void {
    const modal = import('./inspection-about-modal.component').then((file) => file.InspectionAboutModalComponent);
    void this.modalService.ask(modal, this.page.record()!);
  }
}

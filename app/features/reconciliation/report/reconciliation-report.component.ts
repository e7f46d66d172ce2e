/*
 * Shows one report, which it reads into the store by the id of the page and drops again on
 * leaving. While the host is still importing the statement, a dialog asks the user to wait. An
 * event from the socket makes the page read the report again, and so does a timer in case the
 * event gets lost. As soon as the report says that the import is over, the dialog closes and what
 * was remembered of it is cleared.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { MenuBtnDirective } from '@app/ui/display/menu/menu-btn.directive';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { UIView } from '@uirouter/angular';
import { filter } from 'rxjs';
import { ReconciliationReportSocketService } from '../api/reconciliation-report-socket.service';
import { ReconciliationRoute, reconciliationList } from '../api/reconciliation-route';
import { editRight } from '../reconciliation-access';
import { DeleteReconciliation, FetchReconciliation, ReconciliationState, SetReconciliation } from '../reconciliation.state';
import { ReconciliationStorageService } from '../reconciliation-storage.service';
import { ReconciliationWizardActionService } from '../reconciliation-wizard-action.service';
import { ReconciliationReportActionService } from './reconciliation-report-action.service';
import { ReconciliationViewGeneralComponent } from './reconciliation-view-general.component';

/** Events get lost: then this tells that the statement has come. In milliseconds. */
const PATIENCE = 10_000;

/** Compares the statement of a bank with the ledger. Lines and payments are pages of their own behind its tabs. */
@Component({
  selector: 'reconciliation-report',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BackBtnComponent,
    BtnDirective,
    ExplanationBannerModule,
    MenuBtnDirective,
    ReconciliationViewGeneralComponent,
    RouterLinkDirective,
    TabLinkDirective,
    TabsComponent,
    UIView,
    ViewPageModule,
  ],
  templateUrl: './reconciliation-report.component.html',
  styleUrl: './reconciliation-report.component.css',
})
export class ReconciliationReportComponent {
  private readonly reconciliationReportActionService = inject(ReconciliationReportActionService);
  private readonly reconciliationStorageService = inject(ReconciliationStorageService);
  private readonly reconciliationWizardActionService = inject(ReconciliationWizardActionService);
  private readonly store = storeWith(ReconciliationState);

  protected readonly Route = ReconciliationRoute;
  protected readonly list = reconciliationList;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly mayEdit = permissionSignal(editRight);
  protected readonly isShowBanner = this.store.selectSignal(ReconciliationState.isShowBanner);
  /**
   * What `load` dispatches puts the report into the store, and the page takes it from there
   * through `held`. So a report that is set in another way, as after reconnecting, shows up here
   * without a read.
   */
  protected readonly page = new ViewPage({
    load: (id) => this.store.dispatch(new FetchReconciliation(id)),
    held: this.store.selectSignal(ReconciliationState.reconciliation),
    kind: (report) => (report ? $localize`Report #${report.id}:id:` : $localize`Report`),
    list: reconciliationList,
    name: ({ id }) => $localize`Report #${id}:id:`,
    actions: (report) => this.reconciliationReportActionService.actionsFor(report),
  });
  /** Until the host tells, what the wizard has remembered. */
  private readonly isImporting = computed(() => {
    const [id, report] = [Number(this.page.id()), this.page.record()];
    // Nobody waits for one that is gone, or can't be read.
    if (this.page.hasFailed() && (!report || this.page.isGone())) return false;
    // The report has its say only if it is the one of this page, as the store may hold none or
    // another for a while. On page 12, report 12 decides by its own flag; with nothing held,
    // Number(undefined) is NaN, which matches no id, and what was remembered decides.
    return Number(report?.id) === id ? report!.meta.is_importing : !!this.reconciliationStorageService.getValue(id);
  });

  constructor() {
    // The socket tells of other reports too, so only events with the id of this page count. The id
    // is read at each event, not once at the start.
    inject(ReconciliationReportSocketService)
      .recordsImported$.pipe(
        filter(({ reconciliation_id }) => reconciliation_id === Number(this.page.id())),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.page.reload());

    // Not awaited, so the report can load in the meantime.
    void this.reconciliationStorageService.init(inject(UserService).user().id);
    // Fetched here because `inject` no longer works inside the callback of an effect.
    const zone = inject(NgZone);
    // `isImporting` is a computed, so this runs again only when its answer changes. Reading the
    // report every ten seconds therefore leaves the open dialog alone while the import goes on.
    effect((onCleanup) => {
      if (!this.isImporting()) return;
      const modal = this.reconciliationReportActionService.loadingReportModal();
      // Outside the zone, a tick doesn't set off change detection by itself, and the endless
      // interval doesn't keep the application from becoming stable.
      const timer = zone.runOutsideAngular(() => setInterval(() => this.page.reload(), PATIENCE));
      // Runs when the import has ended and also when the page is left. The dialog may still be
      // loading at that moment; going through its promise closes it even then.
      onCleanup(() => {
        clearInterval(timer);
        void modal.then((opened) => opened.close());
      });
    });
    effect(() => {
      // Once the report itself says that no import is running, the remembered mark has served its
      // purpose. Left in place, it would bring up the waiting dialog on the next visit until the
      // report is read.
      const report = this.page.record();
      if (!report || report.meta.is_importing || !this.reconciliationStorageService.getValue(Number(report.id))) return;
      // What is remembered is only a help.
      this.reconciliationStorageService.setValue(Number(report.id), null).catch(() => undefined);
    });
    // Also ends a read that is still under way, as the state stops fetching on this action.
    // Otherwise its answer would put the report back after the page is gone.
    inject(DestroyRef).onDestroy(() => this.store.dispatch(new DeleteReconciliation()));
  }

  /**
   * Needs a report that is loaded and has a source: both are taken for granted here.
   */
  protected async reconnect(): Promise<void> {
    const report = this.page.record()!;
    const source = report.source!;
    const answer = await this.reconciliationWizardActionService.fca({ sourceId: Number(source.id), accountName: report.bank.name });
    // Without an answer nothing changes. Otherwise copies of the report and its source are made
    // with only the addons replaced, since what is in the store must not be altered in place.
    // Setting the copy lets the selectors work out anew whether the bank is disconnected, without
    // waiting for a read.
    if (answer) this.store.dispatch(new SetReconciliation({ ...report, source: { ...source, addons: answer.addons } }));
  }
}

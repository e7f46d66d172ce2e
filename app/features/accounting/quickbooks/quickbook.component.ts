/*
 * Shows how the account is connected to QuickBooks and follows a synchronisation to its end.
 * `load` either asks for the record plainly or hands over the code with which somebody has come
 * back, and then clears it from the address. The record drives the template and, through an
 * effect, `follow`, which compares it with what was remembered of the run before. The socket, the
 * progress modal and the child components ask for a reload, and the new record decides what is
 * shown and told.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { closeNotice, errorBody, isRefused } from '@app/core/http/error-body';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { PlaceholderNoFeatureComponent } from '@app/ui/display/placeholders/placeholder-no-feature.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { UIRouter } from '@uirouter/core';
import { type Observable, catchError, of, tap } from 'rxjs';
import { AccountingLayoutComponent } from '../settings/accounting-layout.component';
import { type Quickbook, type QuickbookConnection, hasSyncProblem } from './api/quickbook';
import { QuickbookApi } from './api/quickbook.api';
import { QuickbookActionService } from './quickbook-action.service';
import { QuickbookInfoComponent } from './quickbook-info.component';
import { QuickbookNotActiveComponent } from './quickbook-not-active.component';
import { QuickbookSettingsComponent } from './quickbook-settings.component';
import { QuickbookSyncState } from './quickbook-sync.state';
import { QuickbookService } from './quickbook.service';

/** The account's books at QuickBooks Online. Whoever has allowed it there comes back to this page. */
@Component({
  selector: 'quickbook',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingLayoutComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    PlaceholderComponent,
    PlaceholderNoFeatureComponent,
    QuickbookInfoComponent,
    QuickbookNotActiveComponent,
    QuickbookSettingsComponent,
    RecordFailureComponent,
  ],
  template: `
    <accounting-layout data-test="settings-quickbook-layout" heading="QuickBooks Sync" i18n-heading>
      @if (!isOn()) {
        <placeholder-no-feature />
      } @else if (page.record(); as quickbook) {
        @if (quickbook.connected) {
          @let hasProblem = hasSyncProblem(quickbook.company);
          <quickbook-info [hasSyncProblem]="hasProblem" [quickbook]="quickbook" (deactivated)="page.reload()" />
          @if (syncState.newConnection()) {
            <div>
              <explanation-message data-test="new-connection" type="success">
                <explanation-message-title i18n>Your company is connected</explanation-message-title>
                <explanation-message-description i18n
                  >Choose what is sent there, and start the first synchronization.</explanation-message-description
                >
              </explanation-message>
            </div>
          }
          <quickbook-settings [hasSyncProblem]="hasProblem" [quickbook]="quickbook" (startSync)="page.reload()" />
        } @else {
          @if (refusal(); as text) {
            <div>
              <explanation-message data-test="refusal" role="alert" type="error">{{ text }}</explanation-message>
            </div>
          }
          <quickbook-not-active [authorizationUri]="quickbook.authorization_uri" />
        }
      } @else if (page.hasFailed()) {
        <record-failure [page]="page" />
      } @else {
        <placeholder isLoading />
      }
    </accounting-layout>
  `,
})
export class QuickbookComponent {
  private readonly actions = inject(QuickbookActionService);
  private readonly quickbookApi = inject(QuickbookApi);
  private readonly router = inject(UIRouter);

  protected readonly hasSyncProblem = hasSyncProblem;
  protected readonly isOn = featureFlagSignal(FeatureFlagKey.QuickBook);
  protected readonly syncState = inject(QuickbookSyncState);
  /**
   * The arrow function makes each load read the flag and the address afresh.
   */
  protected readonly page = new RecordPage<Quickbook>({ param: null, load: () => this.load() });
  /** Why the company was not connected with which somebody has come back. */
  protected readonly refusal = signal<string | undefined>(undefined);
  /** Before the synchronisation that is under way. */
  private before?: Pick<QuickbookConnection, 'last_sync_at'>;

  constructor() {
    // Runs for each new record. `follow` is untracked, so that signals read in it don't become
    // dependencies that would run it again for a record it has already handled.
    effect(() => {
      const quickbook = this.page.record();
      if (quickbook?.connected) untracked(() => this.follow(quickbook));
    });
    // The outcome isn't taken from the event: `follow` finds it in the record loaded anew.
    // `takeUntilDestroyed` without an argument needs an injection context, so this stays in the
    // constructor.
    inject(QuickbookService)
      .syncCreated$.pipe(takeUntilDestroyed())
      .subscribe(() => this.page.reload());
    // Once the page is left, `follow` is no longer there to close the modal when the run ends.
    inject(DestroyRef).onDestroy(() => this.actions.closeProgressModal());
  }

  /** One that runs shows after a reload too, and is known to have ended though the connection was lost meanwhile. */
  private follow({ company, last_sync_at, progress }: QuickbookConnection): void {
    // Taken first, as the next line overwrites the field and the steps below need both.
    const { before } = this;
    // A `progress` of 0 is a run too; null means none. With `progress` 20, 60 and null in three
    // records, `before` is set by the first, kept by the second and cleared by the third, so the
    // comparison is with the time before the run.
    this.before = progress === null ? undefined : (before ?? { last_sync_at });
    // Later records of the same run find `before` set and open no second modal.
    if (this.before && !before) void this.showProgress(progress!);
    // Goes on just where a run was known and is now over.
    if (this.before || !before) return;
    this.actions.closeProgressModal();
    // A finished run has moved `last_sync_at`. Where it is the same, such as null before and
    // after, the run broke off, and the state of the company tells a failure from a stop.
    if (before.last_sync_at === last_sync_at) {
      // Else somebody has stopped it.
      if (hasSyncProblem(company)) this.actions.notifySyncError();
      return;
    }
    // The sync state is cleared here and not after a run that broke off, so a new connection is
    // still known as one then.
    this.actions.notifySyncEnabled();
    this.syncState.clearSync();
  }

  private async showProgress(progress: number): Promise<void> {
    // The reload lets `follow` see what has become of the run once the modal is closed with a
    // truthy answer.
    if (await this.actions.openProgressModal(progress, this.syncState.newConnection())) this.page.reload();
  }

  private load(): Observable<Quickbook | void> {
    // Nothing is requested while the flag is off. The template asks `isOn` first, so the empty
    // record doesn't show as loading.
    if (!this.isOn()) return of(undefined);
    const { code, realmId, state } = this.router.globals.params;
    // Both are needed. One alone counts as a plain visit, though `cleanAddress` removes it as
    // well.
    const isReturn = !!code && !!realmId;
    if (!isReturn) this.syncState.initData();
    const quickbook$ = isReturn
      ? this.quickbookApi.getQuickbook({ code, realmId, state }).pipe(
          tap(() => this.syncState.setData(true)),
          catchError((error: unknown) => {
            // Other errors go on as a failed load. The `tap` at the end runs for answers alone, so
            // the code then stays in the address and the next load sends it again.
            if (!isRefused(error)) throw error;
            closeNotice(error);
            this.refusal.set(errorBody(error).message);
            // Asks without the code, since the page needs `authorization_uri` to offer another
            // try.
            return this.quickbookApi.getQuickbook();
          }),
        )
      : this.quickbookApi.getQuickbook();
    return quickbook$.pipe(tap(() => this.cleanAddress()));
  }

  /** A reload would send them again. */
  private cleanAddress(): void {
    const { code, realmId } = this.router.globals.params;
    // `replace` overwrites the history entry, so going back doesn't bring the code back.
    if (code || realmId) void this.router.stateService.go('.', { code: null, realmId: null, state: null }, { location: 'replace' });
  }
}

/*
 * Runs the export buttons, the service and the store together against a faked socket and HTTP
 * backend. Each test plays the server: it sends events through three subjects, answers the request
 * where there is one, and then looks at the download, the message or the stored files. Much of it
 * concerns order, since an event may come before the answer that tells the page its id.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SocketService } from '@app/core/realtime/socket.service';
import { BtnExportDirective } from '@app/shell/waiting/btn-export.directive';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { provideStore } from '@ngxs/store';
import { Subject } from 'rxjs';
import { StartExportFiles } from './api/export-files.state';
import { ExportFilesStore } from './api/export-files.store';
import { ExportEvent, type ExportRecord } from './api/export-record';
import { ExportCsvType } from './api/export.api';
import { ExportService } from './api/export.service';
import { ExportCsvDirective } from './shared/export-csv.directive';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnExportDirective, ExportCsvDirective],
  template: `
    <button id="csv" [exportCsv]="Type.Leads" [exportCsvFilter]="{ status: null, property_id: [3] }"></button>
    <button id="file" btnExport="/payments/export" [btnExportOptions]="{ from: '2026-01-01', to: null }"></button>
  `,
})
class ListComponent {
  readonly Type = ExportCsvType;
}

/**
 * A finished export in its wrapper: `event(7)` carries the file '7.csv'.
 */
const event = (id: number) => ({ export: { id, exportable: { file: { name: `${id}.csv` } } } });

function setUp() {
  // Plain subjects replay nothing, so an event reaches only those who have subscribed before it is
  // sent.
  const [created$, progress$, deleted$] = [new Subject(), new Subject(), new Subject()];
  const events = { [ExportEvent.Created]: created$, [ExportEvent.Progress]: progress$, [ExportEvent.Deleted]: deleted$ };
  const download = vi.fn();
  const print = vi.fn();
  const error = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: SocketService, useValue: { personal: (event: ExportEvent) => events[event] } },
      { provide: FileDownloadService, useValue: { download } },
      { provide: NotifyService, useValue: { error } },
      { provide: WaitingService, useValue: { print } },
    ],
  });
  // Creating the buttons also creates `ExportService` and, through it, the store, so both listen
  // before a test sends its first event.
  const fixture = TestBed.createComponent(ListComponent);
  fixture.detectChanges();
  const click = (id: string) => fixture.nativeElement.querySelector(`#${id}`).click();
  const answer = async () => {
    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('/exports/leads_csv'));
    // The id is the text '7' on purpose, while the events carry the number 7: the file is found
    // only if the id is converted on the way.
    request.flush({ data: { type: 'user_export', id: '7', attributes: { exportable: { id: '7' }, meta: { name: 'leads', ext: 'csv' } } } });
    await fixture.whenStable();
    return request.request.body;
  };
  return { created$, progress$, deleted$, download, print, error, click, answer };
}

it.each([
  ['as soon as it is ready', false],
  ['also when it was ready before the answer arrived', true],
])('sends the filter without what is not set, and saves the file %s', async (_when, isEarly) => {
  const { created$, download, click, answer } = setUp();
  click('csv');
  // At this point the page does not know its id yet. The event has to be remembered until the
  // answer names 7.
  if (isEarly) created$.next(event(7));
  expect((await answer()).data.attributes).toEqual({ property_id: [3] });
  // Export 8 was not started here, so its file must not be saved. The single expected call below
  // proves that.
  created$.next(event(8));
  if (!isEarly) created$.next(event(7));
  await vi.waitFor(() => expect(download).toHaveBeenCalledExactlyOnceWith({ name: '7.csv' }));
});

it('tells whoever has asked for a file that it can not be made', async () => {
  const { deleted$, download, error, click, answer } = setUp();
  click('csv');
  await answer();
  // The failure of a file that this page has not asked for stays silent.
  deleted$.next({ export: { id: 8, has_failed: true } });
  expect(error).not.toHaveBeenCalled();
  deleted$.next({ export: { id: 7, has_failed: true } });
  await vi.waitFor(() => expect(error).toHaveBeenCalledExactlyOnceWith('The file could not be made. Please try again.'));
  expect(download).not.toHaveBeenCalled();
});

it('keeps what the events say: each file once, none that was deleted, and previews never', () => {
  const { created$, progress$, deleted$ } = setUp();
  const store = TestBed.inject(ExportFilesStore);
  const told = () => store.state().files.map(({ id, exportable }) => [id, exportable.percent]);
  // Builds an event with its progress: `at(7, 40)` is still being made, `at(7, 100)` is done.
  const at = (id: number, percent: number, more = {}) => ({ export: { id, exportable: { percent, in_progress: percent < 100, ...more } } });
  store.dispatch(new StartExportFiles(at(7, 0).export as ExportRecord));
  // Nobody has started 8 on this page, and yet its progress adds it, ahead of 7.
  progress$.next(at(8, 10));
  progress$.next(at(7, 40));
  created$.next(at(9, 100, { is_preview: true }));
  expect([told(), store.state().isProgress]).toEqual([
    [
      [8, 10],
      [7, 40],
    ],
    true,
  ]);
  deleted$.next({ export: { id: 8 } });
  // Late progress must not bring back a file that was deleted.
  progress$.next(at(8, 50));
  // With 7 complete and 8 gone nothing is being made, so `isProgress` turns false.
  created$.next(at(7, 100));
  expect([told(), store.state().isProgress]).toEqual([[[7, 100]], false]);
});

it.each([
  ['in the tab that waits for it', true],
  ['as a file where the browser has opened none', false],
])('shows a preview %s, also when it was ready before its request was answered', async (_how, hasTab) => {
  const { created$, download } = setUp();
  // Has to come before the event below, as the service hears only what is sent after it was
  // created.
  const service = TestBed.inject(ExportService);
  const tab = { location: { hash: '', href: '' } };
  const file = { name: 'Rent roll.pdf', file_url: 'http://api.test/files/9' };
  created$.next({ export: { id: 9, exportable: { file } } });
  await service.initPreview({ id: 9 }, hasTab ? (tab as unknown as Window) : null);
  // The fake location is a plain object, so the hash set first is still there beside the address.
  // Without a tab neither is touched.
  expect(tab.location).toEqual(hasTab ? { hash: '#9', href: file.file_url } : { hash: '', href: '' });
  expect(download.mock.calls).toEqual(hasTab ? [] : [[file]]);
});

it('hands a file of the host to the waiting tab', () => {
  const { print, click } = setUp();
  click('file');
  // `to` was null and is left out of the parameters.
  expect(print).toHaveBeenCalledExactlyOnceWith('/payments/export', { params: { from: '2026-01-01' } }, false);
});

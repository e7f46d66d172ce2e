import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SocketService } from '@app/core/realtime/socket.service';
import { BtnExportDirective } from '@app/shell/waiting/btn-export.directive';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { Subject } from 'rxjs';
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

const event = (id: number) => ({ export: { id, exportable: { file: { name: `${id}.csv` } } } });

function setUp() {
  const created$ = new Subject();
  const download = vi.fn();
  const print = vi.fn();
  const info = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: SocketService, useValue: { personal: () => created$ } },
      { provide: FileDownloadService, useValue: { download } },
      { provide: NotifyService, useValue: { info } },
      { provide: WaitingService, useValue: { print } },
    ],
  });
  const fixture = TestBed.createComponent(ListComponent);
  fixture.detectChanges();
  const click = (id: string) => fixture.nativeElement.querySelector(`#${id}`).click();
  const answer = async () => {
    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('/exports/leads_csv'));
    request.flush({ data: { type: 'user_export', id: '7', attributes: { exportable: { id: '7' }, meta: { name: 'leads', ext: 'csv' } } } });
    await fixture.whenStable();
    return request.request.body;
  };
  return { created$, download, print, info, click, answer };
}

it.each([
  ['as soon as it is ready', false],
  ['also when it was ready before the answer arrived', true],
])('sends the filter without what is not set, and saves the file %s', async (_when, isEarly) => {
  const { created$, download, click, answer } = setUp();
  click('csv');
  if (isEarly) created$.next(event(7));
  expect((await answer()).data.attributes).toEqual({ property_id: [3] });
  created$.next(event(8));
  if (!isEarly) created$.next(event(7));
  expect(download).toHaveBeenCalledExactlyOnceWith({ name: '7.csv' });
});

it('says that a long export goes on, and lets people watch it', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const tab = { close: vi.fn() };
  vi.spyOn(window, 'open').mockReturnValue(tab as unknown as Window);
  const { created$, download, info, click, answer } = setUp();
  click('csv');
  await answer();
  expect(info).not.toHaveBeenCalled();
  vi.advanceTimersByTime(2000);
  info.mock.calls[0]![1].action.act();
  created$.next(event(7));
  expect(tab.close).toHaveBeenCalledOnce();
  expect(download).toHaveBeenCalledOnce();
});

it.each([
  ['in the tab that waits for it', true],
  ['as a file where the browser has opened none', false],
])('shows a preview %s, also when it was ready before its request was answered', (_how, hasTab) => {
  const { created$, download } = setUp();
  const service = TestBed.inject(ExportService);
  const tab = { location: { hash: '', href: '' } };
  const file = { name: 'Rent roll.pdf', file_url: 'http://api.test/files/9' };
  created$.next({ export: { id: 9, exportable: { file } } });
  service.initPreview({ id: 9 }, hasTab ? (tab as unknown as Window) : null);
  expect(tab.location).toEqual(hasTab ? { hash: '#9', href: file.file_url } : { hash: '', href: '' });
  expect(download.mock.calls).toEqual(hasTab ? [] : [[file]]);
});

it('hands a file of the host to the waiting tab', () => {
  const { print, click } = setUp();
  click('file');
  expect(print).toHaveBeenCalledExactlyOnceWith('/payments/export', { params: { from: '2026-01-01' } }, false);
});

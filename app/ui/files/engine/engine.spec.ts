/*
 * Tests the parts of the upload engine together: the writing of sizes, both protocols, the filters
 * and the drop area. Uploads run against played requests, so each test decides when and how a
 * request ends. What became of a file is mostly read from the hooks of its uploader.
 */
import { HttpClient, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BrowserUploadProtocol } from './browser-upload-protocol';
import { FileDropDirective } from './file-drop.directive';
import { formatFileSize } from './format-file-size';
import { FileUploader } from './file-uploader';
import { HttpUploadProtocol } from './http-upload-protocol';
import { UploadFilter, UploadFilterType } from './upload-filter';
import { UploaderFileItem } from './uploader-file-item';
import { UploaderHook, UploaderHookType } from './uploader-hook';

/**
 * The content is four bytes long, which the size rule further down relies on.
 */
const file = (name = 'a.txt') => new File(['text'], name, { type: 'text/plain' });

// The unit changes at 1024, not at 1000: 1536 / 1024 is written as 1.50 KB.
it.each([
  [0, '0.00 bytes'],
  [1023, '1023.00 bytes'],
  [1024, '1.00 KB'],
  [1536, '1.50 KB'],
  [Infinity, '?'],
])('%s bytes are written as %s', (bytes, text) => {
  expect(formatFileSize(bytes)).toBe(text);
});

/** Tells how each file has ended. */
function watch(uploader: FileUploader): string[] {
  const ends: string[] = [];
  // Each end adds one line with name, hook and status, so the list also shows the order and any
  // end that is reported twice.
  for (const type of [UploaderHookType.successUploadFile, UploaderHookType.failedUploadFile, UploaderHookType.cancelUploadFile]) {
    uploader.hook(new UploaderHook(type, (item, _answer, status) => ends.push(`${item!.name} ${type} ${status}`)));
  }
  return ends;
}

it('leaves the other files alone when one is cancelled', () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const uploader = new FileUploader({ url: '/files', autoUpload: true }, new HttpUploadProtocol(TestBed.inject(HttpClient)));
  const ends = watch(uploader);
  // Making an item with an uploader is enough to add it, and autoUpload sends it right away.
  const [one] = ['a.txt', 'b.txt'].map((name) => new UploaderFileItem(file(name), {}, uploader));
  // Both requests are open now, in the order of the files.
  const [first, second] = TestBed.inject(HttpTestingController).match('/files');
  one!.cancel();
  expect(first!.cancelled).toBe(true);
  second!.flush({});
  // The cancelled file comes first, because its end is reported at once and not only when the
  // other is answered.
  expect(ends).toEqual(['a.txt cancelUploadFile 999', 'b.txt successUploadFile 200']);
});

describe('with requests of the browser', () => {
  // Takes the place of the browser's request. It sends nothing and ends only when a test calls one
  // of its handlers.
  class PlayedRequest extends EventTarget {
    /**
     * Lists the requests in the order they were made. The list is shared by the tests of this
     * block, so it is emptied before each.
     */
    static readonly all: PlayedRequest[] = [];
    readonly upload = {};
    readonly open = vi.fn();
    readonly send = vi.fn();
    /**
     * Calls the handler as the browser does after an abort. It is looked up at the time of the
     * call, because the protocol sets it after the request is made.
     */
    readonly abort = vi.fn(() => this.onabort());
    status = 0;
    response = '';
    onload = () => {};
    onerror = () => {};
    onabort = () => {};

    constructor() {
      super();
      PlayedRequest.all.push(this);
    }

    getAllResponseHeaders(): string {
      return '';
    }

    end(status: number): void {
      // The status has to be there first, since the handler reads it.
      this.status = status;
      this.onload();
    }
  }

  beforeEach(() => {
    PlayedRequest.all.length = 0;
    // The protocol looks up the global name when it runs, so it gets this class.
    vi.stubGlobal('XMLHttpRequest', PlayedRequest);
  });
  afterEach(() => void vi.unstubAllGlobals());

  // 300 and 304 both arrive through onload and are below 400, yet only 304 is a success: the
  // protocol's own list of codes has the last word. A dead line has no answer, and its status
  // stays 0.
  it.each([
    ['200', (request: PlayedRequest) => request.end(200), 'successUploadFile 200'],
    ['304', (request: PlayedRequest) => request.end(304), 'successUploadFile 304'],
    ['300', (request: PlayedRequest) => request.end(300), 'failedUploadFile 300'],
    ['422', (request: PlayedRequest) => request.end(422), 'failedUploadFile 422'],
    ['nothing, for the line is dead', (request: PlayedRequest) => request.onerror(), 'failedUploadFile 0'],
  ])('a file ends when the host answers %s', (_answer, end, expected) => {
    // Without a protocol argument the uploader sends by the browser's requests.
    const uploader = new FileUploader({ url: '/files', autoUpload: true });
    const ends = watch(uploader);
    new UploaderFileItem(file(), {}, uploader);
    end(PlayedRequest.all[0]!);
    expect(ends).toEqual([`a.txt ${expected}`]);
  });

  it('cancels the request that runs, and not the one before it', () => {
    const uploader = new FileUploader({ url: '/files', autoUpload: true }, new BrowserUploadProtocol());
    const item = new UploaderFileItem(file(), {}, uploader);
    // The first request has ended, so its connection is gone and the same item can be sent once
    // more.
    PlayedRequest.all[0]!.end(500);
    uploader.uploadFile(item);
    item.cancel();
    // One count for each request: the first was never aborted, the second once.
    expect(PlayedRequest.all.map(({ abort }) => abort.mock.calls.length)).toEqual([0, 1]);
  });
});

// An expression without a property is tested against the name, here a.txt. The type is text/plain,
// and four bytes are not more than 100, so the other two refuse.
it.each([
  ['the name', { type: UploadFilterType.Regex, expression: /\.txt$/ } as const, true],
  ['the type', { type: UploadFilterType.Regex, expression: /^image/, property: 'type' } as const, false],
  ['a rule', { type: UploadFilterType.Callback, callback: ({ size }: UploaderFileItem) => size > 100 } as const, false],
])('queues a file only when its filters accept %s', (_what, rule, isQueued) => {
  const item = new UploaderFileItem(file(), {}, new FileUploader({ filters: [new UploadFilter('test', rule)] }));
  expect(item.inQueue).toBe(isQueued);
});

/**
 * The paragraph is the place beside the drop area.
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FileDropDirective],
  template: '<div gen2File2Drop [uploader]="uploader"></div><p></p>',
})
class DropTestComponent {
  readonly uploader = new FileUploader();
}

it('takes files that are dropped, leaves texts to the browser, and gives up what waits when it goes', () => {
  const fixture = TestBed.createComponent(DropTestComponent);
  fixture.detectChanges();
  const area: HTMLElement = fixture.nativeElement.firstChild;
  // Plays a drag event and tells whether its default was prevented, that is, whether the directive
  // took it over. The event has to be cancelable for that, and the transfer data is attached by
  // hand.
  const drag = (type: string, types: string[], files: File[], target: Element = area) => {
    const event = Object.assign(new Event(type, { bubbles: true, cancelable: true }), { dataTransfer: { types, files } });
    target.dispatchEvent(event);
    return event.defaultPrevented;
  };
  // Even a dragged text marks the area. Its drop is left to the browser, but the mark goes away.
  drag('dragover', ['text/plain'], []);
  expect(area.getAttribute('dropValueText')).toBe('Drop now');
  expect(drag('drop', ['text/plain'], [])).toBe(false);
  expect(area.className).toBe('drop-area');

  drag('dragover', ['Files'], []);
  expect(drag('drop', ['Files'], [file()])).toBe(true);
  const { uploader } = fixture.componentInstance;
  expect(uploader.queueObs).toHaveLength(1);

  // Beside the area, a file would replace the page.
  const beside = fixture.nativeElement.lastChild;
  // The event has to bubble up through the page to be caught beside the area.
  document.body.append(fixture.nativeElement);
  expect([drag('dragover', ['Files'], [], beside), drag('dragover', ['text/plain'], [], beside)]).toEqual([true, false]);
  // Destroying the area empties the queue and also ends the watch over the page, so a file dragged
  // over the body is no longer held back.
  fixture.destroy();
  expect(uploader.queueObs).toHaveLength(0);
  expect(drag('dragover', ['Files'], [], document.body)).toBe(false);
});

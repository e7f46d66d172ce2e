/*
 * Runs the media services against a fake viewer, a fake `Image` and a fake socket, so nothing is
 * loaded or drawn by the real viewer. `setUp` swaps the first two and returns the service;
 * `opened` then holds what the viewer was built with. Tests push server messages through
 * `processed$` and close the viewer through `opened.ref`. The last two tests cover the file socket
 * and the YouTube links by themselves.
 */
import { TestBed } from '@angular/core/testing';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { SocketService } from '@app/core/realtime/socket.service';
import { Subject } from 'rxjs';
import { NotifyService } from '../notify/notify.service';
import type { FileRecord } from '../services/media/file-record';
import { type FileProcessed, FileSocketService } from './file-socket.service';
import { type MediaItem, type MediaSlide, PartnerMediaType } from './media-item';
import type { MediaViewRef } from './media-view-ref';
import { MediaViewService } from './media-view.service';
import { YoutubeLinkService, YoutubeThumbQuality } from './youtube-link.service';

/**
 * Has a full size with width and height, so the adapter makes its slide without loading anything.
 */
const picture = (id: number, ext = 'jpg'): FileRecord => ({
  id,
  ext,
  name: `Room ${id}`,
  sizes: { fullsize: { url: `/${id}.jpg`, width: 40, height: 30 } },
});
const partner = { id: 8, title: 'Hall', url: '', smallUrl: '', mediumUrl: '', largeUrl: '/hall.jpg' };

/**
 * Stays undefined as long as no viewer was constructed, which is how a test sees that nothing
 * opened.
 */
let opened: { ref: MediaViewRef; slides: readonly MediaSlide[]; start: number } | undefined;
const processed$ = new Subject<FileProcessed>();

beforeEach(() => {
  opened = undefined;
  TestBed.configureTestingModule({
    providers: [
      { provide: APP_CONFIG, useValue: {} },
      { provide: SocketService, useValue: { personal: () => processed$ } },
    ],
  });
});

// Puts back `Image` and `$injector`, which would otherwise leak into the next test.
afterEach(() => vi.unstubAllGlobals());

function setUp(): MediaViewService {
  const service = TestBed.inject(MediaViewService);
  // A plain function, since the service calls it with `new` and an arrow function can't be
  // constructed.
  const Viewer = function (ref: MediaViewRef, slides: readonly MediaSlide[], start: number) {
    opened = { ref, slides, start };
  };
  vi.spyOn(service, 'load').mockResolvedValue(Viewer as unknown as Awaited<ReturnType<MediaViewService['load']>>);
  // No picture is ever loaded here: those of "/lost…" fail, all others have no size of their own.
  vi.stubGlobal(
    'Image',
    class {
      naturalWidth = 0;
      naturalHeight = 0;
      onload?: () => void;
      onerror?: () => void;
      set src(src: string) {
        // Answers a moment later, as a browser does, and not within the assignment itself.
        queueMicrotask(() => (src.startsWith('/lost') ? this.onerror?.() : this.onload?.()));
      }
    },
  );
  return service;
}

describe('MediaViewService', () => {
  const five = [1, 2, 3, 4, 5].map((id) => picture(id));

  // In the last case the clicked picture is fourth in the given gallery. The lost picture and the
  // pdf before it drop out, so its start is 1 and not 3: the position counts among the slides that
  // are left.
  it.each<[string, MediaItem | MediaItem[], MediaItem[] | undefined, ids: number[], start: number]>([
    ['a picture of a gallery among the others', five[2]!, five, [1, 2, 3, 4, 5], 2],
    ['a picture alone', five[2]!, undefined, [3], 0],
    ['a list at its first item', five, undefined, [1, 2, 3, 4, 5], 0],
    ['a gallery without what can’t be shown', five[1]!, [{ id: 7, url: '/lost.jpg' }, picture(9, 'pdf'), ...five], [1, 2, 3, 4, 5], 1],
  ])('opens %s', async (_what, item, gallery, ids, start) => {
    await setUp().open(item, gallery);
    expect(opened?.slides.map(({ id }) => id)).toEqual(ids);
    expect(opened?.start).toBe(start);
  });

  it('opens nothing and says so when nothing can be shown', async () => {
    const service = setUp();
    const error = vi.spyOn(TestBed.inject(NotifyService), 'error').mockReturnValue(undefined);
    // Neither gives a slide: partner videos aren't supported, and the other picture fails to load.
    await service.open([{ ...partner, type: PartnerMediaType.Video }, { url: '/lost.jpg' }]);
    expect(opened).toBeUndefined();
    expect(error).toHaveBeenCalledOnce();
  });

  it('gives pictures without a size of their own the usual one', async () => {
    await setUp().open([{ ...partner, type: PartnerMediaType.Photo }]);
    // The fake picture reports 0 by 0, so both sides fall back to the usual size. The title serves
    // as `alt`.
    expect(opened?.slides).toEqual([{ id: 8, alt: 'Hall', src: '/hall.jpg', width: 1200, height: 900 }]);
  });

  // Each handler must get back its own priority, hence two different ones.
  it('keeps swipes from the page until the viewer is closed', async () => {
    const handlers = [{ priority: 3 }, { priority: 1 }];
    vi.stubGlobal('$injector', { get: () => ({ getGlobalActive: () => handlers }) });
    const service = setUp();
    await service.open(five[0]!);
    expect(handlers).toEqual([{ priority: -1 }, { priority: -1 }]);
    opened!.ref.close$.next();
    expect(handlers).toEqual([{ priority: 3 }, { priority: 1 }]);
  });

  it('shows a video as soon as the server has processed it', async () => {
    // A single item without a gallery is a list of one, so the only slide is the video.
    await setUp().open({ id: 12, ext: 'mp4', processing: 'in_progress' });
    const [slide] = opened!.slides as readonly { componentElement: HTMLElement }[];
    expect(slide!.componentElement.textContent).toContain('still being processed');
    // The id comes as text here, though the opened record has a number.
    processed$.next({ file: { id: '12', ext: 'mp4', processing: 'finished', file_url: '/tour.mp4' } });
    // Draws the new state. It reaches the slide only because the adapter attached its view to the
    // application.
    TestBed.tick();
    expect(slide!.componentElement.querySelector('video')?.getAttribute('src')).toBe('/tour.mp4');
  });
});

it('tells of a processed file whether its id is a number or a text', () => {
  const heard = vi.fn();
  // The first two ids hear the message and 13 doesn't, which makes two calls.
  for (const id of [12, '12', 13]) TestBed.inject(FileSocketService).processed(id).subscribe(heard);
  processed$.next({ file: { id: 12 } });
  expect(heard).toHaveBeenCalledTimes(2);
});

// The first three differ in host, scheme and place of the id, yet give the same thumbnail. An id
// with further characters after it, or a YouTube address within the query of another host, gives
// the stub picture.
it.each([
  ['https://youtu.be/dQw4w9WgXcQ?t=4', 'https://img.youtube.com/vi/dQw4w9WgXcQ/hqdefault.jpg'],
  ['//m.youtube.com/watch?t=4&v=dQw4w9WgXcQ', 'https://img.youtube.com/vi/dQw4w9WgXcQ/hqdefault.jpg'],
  ['www.youtube-nocookie.com/embed/dQw4w9WgXcQ', 'https://img.youtube.com/vi/dQw4w9WgXcQ/hqdefault.jpg'],
  ['https://youtube.com/watch?v=dQw4w9WgXcQtoolong', '/images/shared/stubs/property/preview.jpg'],
  ['https://elsewhere.test/?youtu.be/dQw4w9WgXcQ', '/images/shared/stubs/property/preview.jpg'],
])('finds the preview picture of %s', (link, address) => {
  expect(TestBed.inject(YoutubeLinkService).getThumbUrl(link, YoutubeThumbQuality.Hq)).toBe(address);
});

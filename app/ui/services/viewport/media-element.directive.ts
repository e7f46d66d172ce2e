import { type AfterContentInit, DestroyRef, Directive, InjectionToken, type Signal, type WritableSignal, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { combineLatest, map, of } from 'rxjs';
import { type Breakpoint, MediaService } from './media.service';

/** From `min` up, and below `max`. */
export interface MediaRange {
  min?: Breakpoint;
  max?: Breakpoint;
}

export interface MediaElement {
  /** Without a range the host is always matched, with null never. */
  media: Signal<MediaRange | null | undefined>;
  isMediaMatched: WritableSignal<boolean>;
}

/** The directive that carries `mediaElement`, provided by itself on its own element. */
export const MEDIA_ELEMENT = new InjectionToken<MediaElement>('MEDIA_ELEMENT');

/** A host directive: tells its host whether the viewport lies within the host's range. */
@Directive({ selector: '[mediaElement]' })
export class MediaElementDirective implements AfterContentInit {
  private readonly host = inject(MEDIA_ELEMENT, { self: true });
  private readonly mediaService = inject(MediaService);
  private readonly destroyRef = inject(DestroyRef);

  ngAfterContentInit(): void {
    const media = this.host.media();
    const limits = [of(media !== null)];
    if (media?.min) limits.push(this.mediaService.mediaMin(media.min));
    if (media?.max) limits.push(this.mediaService.mediaMax(media.max));
    combineLatest(limits)
      .pipe(
        map((matches) => matches.every(Boolean)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((isMatched) => this.host.isMediaMatched.set(isMatched));
  }
}

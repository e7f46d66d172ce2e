/*
 * Derives picture and player addresses from a YouTube link. Each method goes through getID, so
 * they agree on which links count as valid.
 */
import { Injectable, inject } from '@angular/core';
import { FileUrlService } from '../services/media/file-url.service';
import { youtubeId } from './youtube-watch';

/** The sizes of a video's preview picture. */
export enum YoutubeThumbQuality {
  Default = 'default',
  Mq = 'mqdefault',
  Hq = 'hqdefault',
  Sd = 'sddefault',
  Max = 'maxresdefault',
}

@Injectable({ providedIn: 'root' })
export class YoutubeLinkService {
  private readonly fileUrlService = inject(FileUrlService);

  isValid(link: string | null | undefined): boolean {
    return !!this.getID(link);
  }

  getID(link: string | null | undefined): string | null {
    return youtubeId(link);
  }

  /**
   * Without an id this gives a stub picture, so an image always has a source. The id abcdefghijk
   * with Hq ends in /vi/abcdefghijk/hqdefault.jpg.
   */
  getThumbUrl(link: string | null | undefined, quality = YoutubeThumbQuality.Default): string {
    const id = this.getID(link);
    return id ? `https://img.youtube.com/vi/${id}/${quality}.jpg` : this.fileUrlService.getImageUrl('shared/stubs/property/preview.jpg');
  }

  /**
   * Undefined without an id, so callers must handle a link that can't be embedded.
   */
  getEmbedUrl(link: string | null | undefined): string | undefined {
    const id = this.getID(link);
    return id ? `https://www.youtube.com/embed/${id}?mute=1` : undefined;
  }
}

import type { FileRecord } from '../services/media/file-record';

/** A picture that is known by its address alone. */
export interface PreviewRecord {
  id?: number | string;
  url: string;
}

/** What the listing partner `Dwelio` tells of a photo or a video. */
export interface PartnerMediaRecord {
  id: number | string;
  type: PartnerMediaType;
  title: string;
  url: string;
  smallUrl: string;
  mediumUrl: string;
  largeUrl: string;
}

export enum PartnerMediaType {
  Photo = 'photo',
  Video = 'video',
}

/** What the viewer can show. */
export type MediaItem = FileRecord | PreviewRecord | PartnerMediaRecord;

interface PictureSlide {
  id: MediaItem['id'];
  alt: string;
  src: string;
  width: number;
  height: number;
}

interface VideoSlide {
  id: MediaItem['id'];
  componentElement: HTMLElement;
}

export type MediaSlide = PictureSlide | VideoSlide;

/** What the phone's camera is opened for. */
export enum MediaCaptureMode {
  Video = 'video',
  Photo = 'photo',
  PhotoAndSelect = 'photoSelect',
}

export { MediaPickerSource } from '@app/core/mobile/media-picker-source';

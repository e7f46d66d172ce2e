/*
 * Offers the camera and library of the phone app for an upload field, and fetches what the user
 * takes there. The allowed extensions of a file type decide the picker type, the picker type
 * decides the list of actions, and the source of the chosen action goes to uploadFiles. That
 * method asks the native bridge for a video or a picture and returns a plain list, whatever the
 * bridge answers.
 */
import { Injectable, inject } from '@angular/core';
import { MediaPickerSource } from '@app/core/mobile/media-picker-source';
import type { MobilePickerOptions } from '@app/core/mobile/mobile-bridge';
import { FileExtensionService } from '../../services/media/file-extension.service';
import { ImageExtension } from '../../services/media/image-extension';
import { DOCUMENTS, VIDEOS } from '../../services/media/upload-extensions';

/** How the phone may pick files of a type. */
export enum MediaPickerType {
  Photo = 'photo',
  Video = 'video',
  PhotoAndSelect = 'photoSelect',
}

export enum UploadAction {
  Select = 'select',
  Remove = 'remove',
}

export interface UploadMobileAction {
  key: MediaPickerSource | UploadAction;
  value: string;
}

const takeVideo: UploadMobileAction = { key: MediaPickerSource.CameraVideo, value: $localize`Take video` };
const pickVideo: UploadMobileAction = { key: MediaPickerSource.Videos, value: $localize`Select from files` };
const takePhoto: UploadMobileAction = { key: MediaPickerSource.CameraPhoto, value: $localize`Take photo` };
const pickPhoto: UploadMobileAction = { key: MediaPickerSource.Photos, value: $localize`Select from files` };
/**
 * Reads the same as the two library choices above, but its key is an UploadAction and not a source
 * of the media picker.
 */
const select: UploadMobileAction = { key: UploadAction.Select, value: $localize`Select from files` };

const PICTURES: readonly string[] = Object.values(ImageExtension);
const DRAWN: readonly string[] = [ImageExtension.Ico, ImageExtension.Svg];

/** The camera and the library of the phone apps. */
@Injectable({ providedIn: 'root' })
export class UploadMobileService {
  private readonly fileExtensionService = inject(FileExtensionService);

  /** Where the label of an upload field leads to the phone's own choices, and not to a file input. */
  get isAvailable(): boolean {
    return !!window.isApp && !!window.mobile?.mediaPicker?.isAvailable && !window.mobile.device.isIOS();
  }

  getMediaPickerType(fileType: number): MediaPickerType | undefined {
    const allowed = this.fileExtensionService.getAllowedExtensions(fileType);
    // True when nothing outside the known lists is allowed; an empty list of allowed extensions
    // passes as well.
    const areAll = (...known: readonly string[]): boolean => allowed.every((extension) => known.includes(extension));
    // Has to precede the test for PICTURES, which contains ico and svg too and would answer Photo
    // for them.
    if (areAll(...DRAWN)) return MediaPickerType.PhotoAndSelect;
    if (areAll(...PICTURES)) return MediaPickerType.Photo;
    if (areAll(...VIDEOS)) return MediaPickerType.Video;
    const hasPictures = allowed.some((extension) => PICTURES.includes(extension));
    // Pictures mixed with documents get the camera and the file choice. Without a single picture
    // extension, or with one outside both lists, there is no picker type.
    return hasPictures && areAll(...PICTURES, ...DOCUMENTS) ? MediaPickerType.PhotoAndSelect : undefined;
  }

  getActionsByType(type: MediaPickerType | undefined, withSelect = false): UploadMobileAction[] {
    // withSelect replaces the phone's library by the general file choice; the camera stays first.
    if (type === MediaPickerType.Photo) return [takePhoto, withSelect ? select : pickPhoto];
    if (type === MediaPickerType.Video) return [takeVideo, withSelect ? select : pickVideo];
    return type === MediaPickerType.PhotoAndSelect ? [takePhoto, select] : [select];
  }

  async uploadFiles(fileType: number, source: MediaPickerSource, options: MobilePickerOptions = {}): Promise<File[]> {
    const picker = window.mobile?.mediaPicker;
    // Whatever isn't purely video is asked for as a picture, also when the type has no picker.
    const isVideo = this.getMediaPickerType(fileType) === MediaPickerType.Video;
    const taken = await (isVideo ? picker?.takeVideo({ source, ...options }) : picker?.takePicture({ source, ...options }));
    // No bridge or nothing taken gives an empty list, one file a list of one.
    return [taken ?? []].flat();
  }

  async uploadFile(fileType: number, source: MediaPickerSource): Promise<File | undefined> {
    return (await this.uploadFiles(fileType, source))[0];
  }
}

/*
 * Asks the picker plugin for pictures or a video and turns the answer into files with random
 * names. Pictures arrive as base64 text and are decoded here, while a video arrives as a path
 * whose content is fetched. A missing plugin, an empty answer and an error all give null.
 */
import { MediaPickerSource } from '@app/core/mobile/media-picker-source';
import type { MobileMediaPicker, MobilePickerOptions } from '@app/core/mobile/mobile-bridge';
import type { PhoneShell } from './phone-shell';

const PHOTO: MobilePickerOptions = {
  source: MediaPickerSource.CameraPhoto,
  quality: 85,
  direction: 'REAR',
  cropRatio: 0.72,
  fixAspectRatio: false,
};

/** The phone's camera and its pictures. */
export class MediaPickerService implements MobileMediaPicker {
  constructor(private readonly shell: Pick<PhoneShell, 'plugins'>) {}

  get isAvailable(): boolean {
    return !!this.shell.plugins.MediaPicker;
  }

  async takePicture(options: MobilePickerOptions): Promise<File[] | null> {
    try {
      // The caller's options come last and replace the defaults one by one.
      const answer = await this.shell.plugins.MediaPicker?.takePicture({ ...PHOTO, ...options });
      // One text or an array of them both become a flat list without empty entries.
      const photos = [answer?.base64String ?? []].flat().filter(Boolean);
      return photos.length ? photos.map((photo) => toFile(decode(photo), 'image', 'jpeg')) : null;
    } catch {
      return null;
    }
  }

  async takeVideo(options: MobilePickerOptions): Promise<File | null> {
    try {
      const path = (await this.shell.plugins.MediaPicker?.takeVideo(options))?.webPath;
      return path ? toFile(await (await fetch(path)).blob(), 'video', 'mp4') : null;
    } catch {
      return null;
    }
  }
}

/**
 * `atob` gives one character for each byte, so every code fits into the array unchanged.
 */
const decode = (text: string): BlobPart => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

const toFile = (content: BlobPart, kind: 'image' | 'video', extension: string): File =>
  new File([content], `${crypto.randomUUID()}.${extension}`, { type: `${kind}/${extension}` });

/** What the phone's camera is opened for. */
export enum MediaCaptureMode {
  Video = 'video',
  Photo = 'photo',
  PhotoAndSelect = 'photoSelect',
}

export enum MediaPickerSource {
  CameraVideo = 'CAMERA_VIDEO',
  CameraPhoto = 'CAMERA_PHOTO',
  Videos = 'VIDEOS',
  Photos = 'PHOTOS',
  PromptVideo = 'PROMPT_VIDEO',
  PromptPhoto = 'PROMPT_PHOTO',
}

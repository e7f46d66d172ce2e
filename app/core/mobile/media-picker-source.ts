/** From where the phone's media picker takes pictures and videos. */
export enum MediaPickerSource {
  CameraVideo = 'CAMERA_VIDEO',
  CameraPhoto = 'CAMERA_PHOTO',
  Videos = 'VIDEOS',
  Photos = 'PHOTOS',
  PromptVideo = 'PROMPT_VIDEO',
  PromptPhoto = 'PROMPT_PHOTO',
}

/** What an uploaded video belongs to: sent with the file, and kept in its record. */
export enum VideoType {
  /** Maintenance requests. */
  Workorder = 93,
  /** Support requests. */
  Feedback = 148,
  InspectionRecordVideo = 160,
}

/** The renditions in which the server keeps a video. */
export enum VideoConversion {
  OriginalMp4 = 'original_mp4',
}

export enum FileEvent {
  /** With the video as `file`, which can be played now, or never. */
  Processed = 'App\\Events\\Files\\FileProcessed',
}

/** How far the server is with an uploaded video. */
export enum FileProcessingState {
  InProgress = 'in_progress',
  Finished = 'finished',
  Failed = 'failed',
}

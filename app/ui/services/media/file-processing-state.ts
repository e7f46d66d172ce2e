/** How far the server is with an uploaded video. */
export enum FileProcessingState {
  InProgress = 'in_progress',
  Finished = 'finished',
  Failed = 'failed',
}
